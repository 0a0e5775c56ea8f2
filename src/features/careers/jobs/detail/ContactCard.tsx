/*
 * Offers the ways to reach the company, a message and its phone, and a button to share the job.
 * What to show is read from job.contact, while useJobContact runs the requests and holds the
 * message being written, which ComposeSheet draws. Sharing is passed up to the page through
 * onShare.
 */
import { StyleSheet } from 'react-native';
import { ComposeSheet } from '@/features/market/listing/ComposeSheet';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FieldRow, layout } from '@/kit';
import type { Job } from '../records';
import { useJobContact } from './useJobContact';

const SHEET_IDS = {
  input: 'job-message-input',
  send: 'job-message-send',
  sent: 'job-message-sent',
  openChat: 'job-open-chat',
};

type ContactCardProps = { ulid: string; job: Job; onShare: () => void };

/** The company's own people see every button, switched off, as a preview of what candidates get. */
export function ContactCard({ ulid, job, onShare }: ContactCardProps) {
  const { t } = useTexts();
  // A posting without contact leaves all three undefined, which shows both buttons switched on.
  // The phone button hides on an explicit false, not on a missing value.
  const { own, external, phone } = job.contact ?? {};
  const { isRevealing, revealPhone, message } = useJobContact(ulid);
  // external outranks own: such a job shows neither of the two buttons nor the preview note. For {
  // own: true, phone: false } both buttons are there but switched off, since own is asked before
  // phone.
  return (
    <Card style={layout.stack} testID="job-contacts">
      <AppText variant="cardTitle" role="heading" aria-level={2}>
        {t('jobs.contact.title')}
      </AppText>
      {external ? <AppText variant="caption">{t('jobs.contact.external')}</AppText> : null}
      {own && !external ? (
        <AppText variant="caption" testID="job-own-note">
          {t('jobs.contact.ownPreview')}
        </AppText>
      ) : null}
      {external ? null : (
        <FieldRow>
          <Button
            label={t('market.detail.message')}
            disabled={own}
            style={styles.level}
            onPress={message.open}
            testID="job-message"
          />
          {own || phone !== false ? (
            <Button
              variant="secondary"
              label={t('market.detail.showPhone')}
              disabled={own}
              loading={isRevealing}
              onPress={revealPhone}
              style={styles.level}
              testID="job-phone"
            />
          ) : null}
        </FieldRow>
      )}
      <Button variant="secondary" label={t('jobs.contact.share')} onPress={onShare} testID="job-share-button" />
      <ComposeSheet
        contact={message}
        words={{
          title: t('jobs.contact.messageTitle', { company: job.company.name }),
          placeholder: t('jobs.contact.messagePlaceholder'),
          sentBody: t('jobs.contact.sentBody'),
        }}
        testIDs={SHEET_IDS}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  // As tall as the neighbour, whose label may take two lines.
  level: { flexGrow: 1 },
});
