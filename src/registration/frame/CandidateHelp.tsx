import { View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Fold } from '@/ui/controls/Fold';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { NeutralElectionDocumentGuide } from './NeutralElectionDocumentGuide';

/** Where candidates say what the promotion is about, and show their pictures. */
const STEPS = ['EventAdd1', 'EventAdd4'];

/** How a candidate tells of their published documents without taking sides. */
export const CandidateHelp = ({ screen, kind, params }: RegistrationOrchestrator) =>
  kind === 'election' &&
  STEPS.includes(screen) && (
    <View style={[pageStyles.card, { paddingVertical: 4 }]}>
      <Fold title="쉬운 도움말 보기" note="공약 자료를 출처와 함께">
        <NeutralElectionDocumentGuide sourceUrl={params.documentSourceUrl} />
      </Fold>
    </View>
  );
