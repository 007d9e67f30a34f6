/*
 * Three ready-made suggestion sheets for an event's title, feature and introduction. Each passes
 * its host on to `SuggestionSheet` and adds its wording, its keyword limit and the function that
 * fetches the texts.
 */
import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { t } from '@/ui/copy/t';
import type { RegistrationForm } from '../formFields';
import { packageFeature, suggestFeature, suggestIntroduction, suggestTitles } from '../prefill/suggestions';
import { type SuggestionHost, SuggestionSheet } from './SuggestionSheet';

interface EventSuggestionHost extends SuggestionHost {
  /** The event that the text is for, where it isn't the one being registered. */
  about?: RegistrationForm;
}

/**
 * Here `about` only selects the length limit for titles: the editor's when it is given, the
 * registration's otherwise.
 */
export const TitleRecommandBottomModal = ({ about, ...host }: EventSuggestionHost) => (
  <SuggestionSheet
    {...host}
    heading={t('RM_EVENTADD2_JSX_1C13DC96')}
    resultsLabel="추천 제목"
    loadingText={t('RM_EVENTADD2_C69F2129')}
    mostLetters={20}
    isChoice
    // A title about nothing isn't worth a question.
    known={(keyword) => (keyword === '' ? {} : null)}
    ask={(keyword) => suggestTitles(keyword, TEXT_LIMITS.title[about ? 'editor' : 'registration'])}
  />
);

/**
 * `known` ignores the keyword: when `packageFeature` has an answer for the event, it is used
 * whatever was typed.
 */
export const CopywriteRecommandBottomModal = ({ about, ...host }: EventSuggestionHost) => (
  <SuggestionSheet
    {...host}
    heading={t('RM_EVENTADD7_96284F17')}
    resultsLabel="추천 특징"
    loadingText={t('RM_EVENTADD7_CD5DB7FA')}
    mostLetters={20}
    known={() => packageFeature(about)}
    ask={(keyword) => suggestFeature(keyword, about)}
  />
);

/**
 * Has no `known`, so every request goes to `suggestIntroduction`, even with an empty keyword.
 */
export const IntroduceRecommandBottomModal = ({ about, ...host }: EventSuggestionHost) => (
  <SuggestionSheet
    {...host}
    heading={t('RM_EVENTADD8_JSX_8D0836CB')}
    resultsLabel="추천 소개글"
    loadingText={t('RM_EVENTADD8_BD41DE54')}
    mostLetters={100}
    ask={(keyword) => suggestIntroduction(keyword, about)}
  />
);
