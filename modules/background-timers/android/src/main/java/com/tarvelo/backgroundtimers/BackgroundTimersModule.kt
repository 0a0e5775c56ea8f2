package com.tarvelo.backgroundtimers

import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.ReactContext
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Starts a headless task, which only native code can do. It ends when its JavaScript side has finished. */
class BackgroundTimersModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("BackgroundTimers")

    AsyncFunction("startTask") { name: String ->
      val context = appContext.reactContext as? ReactContext ?: throw Exceptions.ReactContextLost()
      val task = HeadlessJsTaskConfig(name, Arguments.createMap(), timeout = 0L, isAllowedInForeground = true)
      HeadlessJsTaskContext.getInstance(context).startTask(task)
    }.runOnQueue(Queues.MAIN)
  }
}
