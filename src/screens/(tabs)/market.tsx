import { UnbuiltPage } from '@/core/screen/UnbuiltPage';
import { useTexts } from '@/i18n/i18n';

export default function MarketScreen() {
  const { t } = useTexts();
  return <UnbuiltPage title={t('tabs.market')} />;
}
