import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ContentSheet, FormFields, layout, PinnedBar, Screen } from '@/kit';

type FormPageProps = {
  title: string;
  isSending: boolean;
  footer: ReactNode;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
};

/** The screen of a form: its cards scroll, and the button that saves stays under the thumb. */
export function FormPage({ title, isSending, footer, scrollRef, children }: FormPageProps) {
  return (
    <Screen>
      <AppHeader title={title} onBack={useCloseScreen()} />
      <ContentSheet scrollRef={scrollRef}>
        <FormFields isSending={isSending} style={layout.stack}>
          {children}
        </FormFields>
      </ContentSheet>
      <PinnedBar>{footer}</PinnedBar>
    </Screen>
  );
}
