import type { Sticker } from '../pictures/stickers.ts';
import { FIRST_EVENT_ID } from './offers.ts';

export interface Gift extends Sticker {
  id: string;
  /** By what members look for it. */
  keywords: string[];
  /** The event that it invites to. */
  event?: number;
}

export const GIFTS: Gift[] = [
  { id: 'hello', word: '안녕!', colour: '#FFC2D4', face: 'joy', move: 'sway', keywords: ['인사'] },
  { id: 'thanks', word: '고마워요', colour: '#FFE08A', face: 'smile', move: 'sway', keywords: ['인사', '감사'] },
  { id: 'heart', word: '최고예요', colour: '#FF9DB5', face: 'joy', move: 'jump', keywords: ['응원', '칭찬'] },
  { id: 'cheer', word: '힘내요!', colour: '#9ED8F7', face: 'joy', move: 'jump', keywords: ['응원'] },
  {
    id: 'saltbread',
    word: '빵 먹으러 가요',
    colour: '#FFD9A8',
    face: 'joy',
    move: 'jump',
    brings: 'saltBread',
    keywords: ['맛있는 선물', '약속'],
    event: FIRST_EVENT_ID,
  },
  {
    id: 'coffee',
    word: '커피 한잔?',
    colour: '#D9C2F5',
    face: 'smile',
    move: 'sway',
    brings: 'coffee',
    keywords: ['맛있는 선물', '약속'],
  },
  {
    id: 'cake',
    word: '축하해요',
    colour: '#B9E6B3',
    face: 'joy',
    move: 'jump',
    brings: 'cake',
    keywords: ['축하', '맛있는 선물'],
  },
  {
    id: 'soup',
    word: '밥 먹었어요?',
    colour: '#FFCFB0',
    face: 'smile',
    move: 'breathe',
    brings: 'soup',
    keywords: ['인사', '약속'],
  },
  { id: 'sorry', word: '미안해요', colour: '#C9D6EA', face: 'sorry', move: 'breathe', keywords: ['사과'] },
  { id: 'night', word: '잘 자요', colour: '#B8BFF2', face: 'asleep', move: 'breathe', keywords: ['인사'] },
];
