import { useEffect, useState } from 'react';
import { ownKey } from '@/core/storage/entryKey';
import { hasPassingAddress } from '@/core/storage/eventDraft';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { isRow, readRecord } from '@/core/values/read';
import { type MiniHomeMenuItem, readMenuItem } from '@/menu/miniHome';
import { EMPTY_HYBRID_FORM, type HybridForm } from './hybridForm';

/** What the owner has said of the event so far. A menu item of the kiosk fills a form of its own. */
export interface HybridFacts {
  typed: HybridForm;
  kiosk: HybridForm;
  menu: MiniHomeMenuItem | null;
}

const entry = () => ownKey('quillora:preparedEvent:facts');

const NOTHING: HybridFacts = { typed: EMPTY_HYBRID_FORM, kiosk: EMPTY_HYBRID_FORM, menu: null };

function readForm(kept: unknown): HybridForm {
  const row = isRow(kept) ? kept : {};
  const fields = Object.entries(EMPTY_HYBRID_FORM).map(([name, empty]) => [
    name,
    typeof row[name] === typeof empty ? row[name] : empty,
  ]);
  return Object.fromEntries(fields) as HybridForm;
}

async function loadFacts(): Promise<HybridFacts | null> {
  const kept = await loadJson(entry()).catch(() => null);
  const menu = readRecord(kept, 'menu');
  if (!isRow(kept)) return null;
  return { typed: readForm(kept.typed), kiosk: readForm(kept.kiosk), menu: menu && readMenuItem(menu) };
}

function save({ typed, ...rest }: HybridFacts): void {
  // The address of a picture may end with the page.
  const lasting = hasPassingAddress(typed) ? { ...typed, image: '' } : typed;
  saveJson(entry(), { typed: lasting, ...rest }).catch(() => {});
}

type Change = (former: HybridFacts) => Partial<HybridFacts>;

/** They wait on this device, through a reload and until the owner comes back, for the event that is made of them. */
export function useHybridFacts() {
  const [facts, setFacts] = useState(NOTHING);
  useEffect(() => {
    const takeUp = (kept: HybridFacts) => (here: HybridFacts) => ({
      typed: here.typed === EMPTY_HYBRID_FORM ? kept.typed : here.typed,
      ...(here.menu ? { kiosk: here.kiosk, menu: here.menu } : { kiosk: kept.kiosk, menu: kept.menu }),
    });
    void loadFacts().then((kept) => kept && setFacts(takeUp(kept)));
  }, []);
  useEffect(() => {
    if (facts !== NOTHING) save(facts);
  }, [facts]);

  return {
    facts,
    change: (change: Change) => setFacts((former) => ({ ...former, ...change(former) })),
    forgetKept: () => void removeItem(entry()),
  };
}
