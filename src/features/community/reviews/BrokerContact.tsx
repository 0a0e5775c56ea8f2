/*
 * Shows how to reach a broker: a name with the MC number, a phone line and a mail line, each only
 * if its value is there. A tapped line opens its `tel:` or `mailto:` link through `followLink`.
 * The mail address is encoded whole, and then its first "%40" is turned back into "@".
 */
import { StyleSheet } from 'react-native';
import { followLink, telUrl } from '@/core/links/followLink';
import { AppText, Card, colors, dotted, type LucideIcon, layout, Mail, Phone, Touchable } from '@/kit';
import type { Broker } from './records';

/** It may come from a link that anybody wrote: a "?" in it must not add recipients or a text. */
const mailUrl = (address: string) => `mailto:${encodeURIComponent(address).replace('%40', '@')}`;

/** Draws nothing when there is no contact to show. */
export function BrokerContact({ contact_name, mc_number, phone, phone_ext, email }: Omit<Broker, 'company'>) {
  // A name alone isn't worth a card, but a name with an MC number is. Beside a phone or an email,
  // the name shows even without the number.
  if (!phone && !email && !(contact_name && mc_number)) return null;
  return (
    <Card style={layout.stackSm} testID="broker-contacts">
      {contact_name ? (
        <AppText variant="bodyStrong">{dotted(contact_name, mc_number && `MC ${mc_number}`)}</AppText>
      ) : null}
      {phone ? (
        <Line
          icon={Phone}
          text={phone_ext ? `${phone} ext ${phone_ext}` : phone}
          url={telUrl(phone)}
          testID="broker-phone"
        />
      ) : null}
      {email ? <Line icon={Mail} text={email} url={mailUrl(email)} testID="broker-email" /> : null}
    </Card>
  );
}

/**
 * `text` and `url` are separate because they can differ: an extension is shown but isn't part of
 * the number passed to `telUrl`.
 */
type LineProps = { icon: LucideIcon; text: string; url: string; testID: string };

const Line = ({ icon: Icon, text, url, testID }: LineProps) => (
  <Touchable role="link" onPress={() => void followLink(url)} testID={testID} style={[layout.rowSm, styles.line]}>
    <Icon size={16} color={colors.accentPurple} />
    <AppText color={colors.accentPurple} style={layout.fill}>
      {text}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({ line: { minHeight: 36 } });
