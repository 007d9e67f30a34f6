import { ownKey } from '@/core/storage/entryKey';
import { parseOrForget } from '@/core/storage/keyValueStore';
import { formOf, type RegistrationForm, writeForm } from '@/eventForm/formFields';
import { tabMemory } from '@/platform/tabMemory';

const entry = () => ownKey('quillora:registration:news');

function startOf(form: RegistrationForm) {
  const { communityType, newsTeller, businessName, host, adress, detailAdress, coordinate } = form;
  return { communityType, newsTeller, businessName, host, adress, detailAdress, coordinate };
}

/** Notes who tells the news, and where: before they have a title there is no draft that a reload could bring back. */
export const keepNewsStart = (form: RegistrationForm): void => tabMemory.keep(entry(), JSON.stringify(startOf(form)));

/** Begins the news again that a reload has cut off. */
export const restoreNewsStart = (): void =>
  writeForm({ eventKind: 'community', ...startOf(formOf(parseOrForget(tabMemory.read(entry())))) });
