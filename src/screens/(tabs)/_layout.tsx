import { Tabs } from 'expo-router';
import { useTexts } from '@/i18n/i18n';
import { colors, House } from '@/kit';

export default function TabsLayout() {
  const { t } = useTexts();
  return (
    <Tabs
      screenOptions={{
        headerShown: false,
        sceneStyle: { backgroundColor: colors.bg },
        tabBarActiveTintColor: colors.accentPurple,
      }}
    >
      <Tabs.Screen name="home" options={{ title: t('tabs.home'), tabBarIcon: (props) => <House {...props} /> }} />
    </Tabs>
  );
}
