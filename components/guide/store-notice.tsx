import { useRouter } from 'expo-router';
import type { IconName } from '@/components/ui/icon';
import { NoticePage } from '@/components/ui/notice-page';

interface StoreNoticeProps {
  icon: IconName;
  title: string;
  text: string;
}

/** Takes the place of what the edition of the store doesn't have; the only way from it is home. */
export function StoreNotice(notice: StoreNoticeProps) {
  const router = useRouter();
  return <NoticePage {...notice} buttonLabel="Volver al escritorio" onPress={() => router.dismissTo('/')} />;
}
