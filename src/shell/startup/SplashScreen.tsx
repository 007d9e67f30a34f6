/*
 * Shows the splash picture and opens the login through leaveSplash, whose return value serves as
 * the effect's cleanup.
 */
import { useEffect } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Splash } from '@/ui/pictures/Splash';
import { leaveSplash } from './leaveSplash';

export default function SplashAppScreen() {
  const navigation = useNavigation();
  useEffect(() => leaveSplash((params) => navigation.reset('Login', params)), [navigation]);
  return <Splash />;
}
