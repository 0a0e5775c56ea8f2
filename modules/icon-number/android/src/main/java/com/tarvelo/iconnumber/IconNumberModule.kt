package com.tarvelo.iconnumber

import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import me.leolin.shortcutbadger.ShortcutBadger

/** The number on the app's icon. At 0, expo-notifications empties the notification tray and leaves the number standing. */
class IconNumberModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("IconNumber")

    AsyncFunction("setNumber") { number: Int ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      ShortcutBadger.applyCountOrThrow(context.applicationContext, number)
    }
  }
}
