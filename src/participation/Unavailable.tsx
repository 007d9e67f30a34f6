import { useEffect } from 'react';
import { tell } from '@/core/notice';
import { Loading } from '@/ui/controls/Loading';
import { useNavigation } from '@/ui/navigation/useNavigation';

interface UnavailableProps {
  title?: string;
  message?: string;
}

/** Takes the place of a screen that has no event to show: says why and closes. */
export function Unavailable({ title = '', message = '이벤트 번호가 없습니다.' }: UnavailableProps) {
  const navigation = useNavigation();
  useEffect(() => {
    void tell(title, message);
    navigation.leave();
  }, []);
  return <Loading />;
}
