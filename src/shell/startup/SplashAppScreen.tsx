import { useEffect, useState } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Splash } from '@/ui/pictures/Splash';
import { AppUpdateModal } from './AppUpdateModal';
import { leaveSplash } from './leaveSplash';
import { passVersionGate, type UpdateQuestion } from './versionGate';

export function SplashAppScreen() {
  const navigation = useNavigation();
  const [question, setQuestion] = useState<UpdateQuestion | null>(null);

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isOpen = true;
    void passVersionGate(setQuestion).then(() => {
      if (isOpen) stop = leaveSplash((params) => navigation.reset('Login', params));
    });
    return () => {
      isOpen = false;
      stop?.();
    };
  }, [navigation]);

  return (
    <>
      <Splash />
      {question && <AppUpdateModal visible {...question} />}
    </>
  );
}
