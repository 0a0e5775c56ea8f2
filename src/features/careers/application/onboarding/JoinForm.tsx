/*
 * Takes a link through two requests: `check` asks for a preview of the carrier, and `start` joins
 * with the previewed link and the chosen type. The preview decides which half is drawn, the check
 * button or the company with its types. Editing the link drops the preview and disowns a running
 * check, so what is shown belongs to the link in the field. A successful join replaces this screen
 * with the new onboarding.
 */
import { useRef, useState } from 'react';
import { hasRefused } from '@/core/api/errors';
import { failureText } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FormError, layout, Select, TextField } from '@/kit';
import { previewJoin } from '../api';
import { errorsFrom, unplacedFailure } from '../errors';
import { useJoinCarrier } from '../queries';
import type { JoinPreview } from '../records';

/** From a carrier's link, by way of a look at whose it is, to an onboarding. */
export function JoinForm() {
  const { t } = useTexts();
  const router = useRouter();
  const join = useJoinCarrier();
  const sayIfLeft = useLateFailure(t('application.join.title'));
  const [link, setLink] = useState('');
  useUnsavedWork(link !== '');
  const [linkError, setLinkError] = useState<string>();
  const [isChecking, setIsChecking] = useState(false);
  const [preview, setPreview] = useState<JoinPreview & { link: string }>();
  const [type, setType] = useState<string>();
  /** The check whose answer still counts; none once the link has been edited. */
  const running = useRef<Promise<JoinPreview>>(null);

  // The request itself isn't cancelled. Clearing `running` makes its answer count for nothing, and
  // since that answer will then no longer end the spinner, it is ended here.
  const edit = (text: string) => {
    running.current = null;
    setIsChecking(false);
    setPreview(undefined);
    setLink(text);
  };

  const show = (answer: JoinPreview) => {
    // Keeps the link that was checked beside its answer, so that `start` joins with exactly that
    // one.
    setPreview({ ...answer, link: link.trim() });
    // A type chosen under an earlier preview survives only if this carrier offers it too;
    // otherwise the choice is empty again and the join button stays disabled.
    setType((chosen) => answer.types.find(({ value }) => value === chosen)?.value);
  };
  // An error that the server ties to the link comes first, then a general text that depends on
  // whether the server refused at all.
  const explain = (failure: unknown) => {
    // No signal says nothing about the link.
    const otherwise = hasRefused(failure) ? t('application.join.invalid') : failureText(failure, t);
    setLinkError(errorsFrom(failure).link ?? otherwise);
  };

  const check = () => {
    // The ref changes at once, whereas `isChecking` waits for the next render, so a quick second
    // tap is stopped here.
    if (running.current) return;
    const request = previewJoin(link.trim());
    running.current = request;
    // Clears the failure of an earlier join, which would otherwise stand under the new preview.
    join.reset();
    setLinkError(undefined);
    setIsChecking(true);
    // Compares promises and not links: after an edit and a second check, the first request is
    // outdated even if the text is the same again.
    const isLatest = () => running.current === request;
    void request
      .then(
        (answer) => isLatest() && show(answer),
        (failure) => isLatest() && explain(failure),
      )
      .then(() => {
        // This runs after success and failure alike. An outdated request must leave the flag
        // alone, because a newer check may be running under it.
        if (!isLatest()) return;
        running.current = null;
        setIsChecking(false);
      });
  };

  // Nothing is sent without both a preview and a type. A failure is handed to `sayIfLeft` and also
  // stays in `join.error`, from which the form draws it.
  const start = () =>
    preview &&
    type !== undefined &&
    join.mutateAsync({ link: preview.link, type }).then(
      ({ ulid }) => router.replace({ pathname: '/application/onboarding/[ulid]', params: { ulid } }),
      (failure) => void sayIfLeft(failure),
    );

  return (
    <>
      <Card style={layout.stack}>
        <AppText>{t('application.join.hint')}</AppText>
        <TextField
          label={t('application.join.link')}
          placeholder="https://…/apply/c/…"
          value={link}
          onChangeText={edit}
          error={linkError}
          editable={!join.isPending}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          testID="join-link"
        />
      </Card>
      {preview ? (
        <>
          <CompanyCard company={preview.company} />
          <Card>
            <Select
              label={t('application.join.type')}
              options={preview.types}
              value={type}
              onChange={setType}
              error={errorsFrom(join.error).type}
              testID="join-type"
            />
          </Card>
          <FormError text={unplacedFailure(join.error, ['type'], t)} />
          <Button
            label={t('application.join.submit')}
            disabled={type === undefined}
            loading={join.isPending}
            onPress={start}
            testID="join-submit"
          />
        </>
      ) : (
        <Button
          label={t('application.join.check')}
          disabled={!link.trim()}
          loading={isChecking}
          onPress={check}
          testID="join-check"
        />
      )}
    </>
  );
}

/**
 * Address and USDOT number are left out when empty, so the card may hold the name alone.
 */
const CompanyCard = ({ company: { name, address, usdot } }: Pick<JoinPreview, 'company'>) => (
  <Card style={layout.stackXs} testID="join-company">
    <AppText variant="cardTitle">{name}</AppText>
    {address ? <AppText variant="caption">{address}</AppText> : null}
    {usdot ? <AppText variant="caption">{`USDOT ${usdot}`}</AppText> : null}
  </Card>
);
