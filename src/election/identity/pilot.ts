import { startsWithSample } from '@/core/config/abilities';
import { PILOT_CANDIDATE } from '@/core/config/flags';
import { parseOrForget } from '@/core/storage/keyValueStore';
import { flagOf, readList, readText, textOf } from '@/core/values/read';
import { proposeForm, readForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { readCoordinate } from '@/location/coordinate';
import { proposePledge } from '../copy/pledgeInForm';
import { changeElectionMeta, type ElectionMeta } from './electionBundle';

/** What the build says of the pilot's promotion, whose texts the pilot may change. */
function readPromotion() {
  const promotion = parseOrForget(PILOT_CANDIDATE.promotion || null);
  return {
    partyName: readText(promotion, 'partyName'),
    partyLogo: readText(promotion, 'partyLogo'),
    address: readText(promotion, 'address'),
    coordinate: readCoordinate(promotion),
    district: readText(promotion, 'district'),
    sgId: readText(promotion, 'sgId'),
    sgTypecode: readText(promotion, 'sgTypecode'),
    slogan: readText(promotion, 'slogan'),
    pledge: readText(promotion, 'pledge'),
    introduce: readText(promotion, 'introduce'),
    slides: readList(promotion, 'slides').map(textOf).filter(Boolean),
  };
}

/** Whether this is the pilot, whose promotion the build fills in. Other candidates keep what they have entered. */
const isPilotsOwn = (candidateName: string): boolean =>
  PILOT_CANDIDATE.name !== '' && candidateName.trim() === PILOT_CANDIDATE.name;

/** Lets a test of the steps begin with the pilot, unless the form holds a promotion. */
function seedPilot(): void {
  const isWanted = startsWithSample && flagOf(readEventAddParams().coreRestorationSeed);
  if (isWanted && PILOT_CANDIDATE.name) proposeForm({ businessName: PILOT_CANDIDATE.name });
}

/** The pilot's name, office and pictures are those of the build; their texts are only proposed. */
export function freezePilotRegistration(): void {
  seedPilot();
  const { businessName, images, logo } = readForm();
  if (!isPilotsOwn(businessName)) return;
  const { slides, ...pilot } = readPromotion();
  writeForm({
    ...(pilot.address && { adress: pilot.address, detailAdress: '' }),
    ...(pilot.coordinate && { coordinate: pilot.coordinate }),
    logo: pilot.partyLogo || logo,
    ...(images.length < slides.length && {
      images: slides.map((uri, place) => ({
        uri,
        type: place ? 'CAMPAIGN_CONTENT' : 'REPRESENTATIVE',
        page: place + 1,
      })),
    }),
  });
  proposeForm({
    title: PILOT_CANDIDATE.name,
    copywrite: pilot.slogan,
    introduce: pilot.introduce,
    partyName: pilot.partyName,
  });
  proposePledge(pilot.pledge);
  changeElectionMeta(lockPilotMeta({}, businessName));
}

/** The pilot's promotion always goes out for the party and the race that the build names. */
export function lockPilotMeta(meta: ElectionMeta, candidateName: string): ElectionMeta {
  if (!isPilotsOwn(candidateName)) return meta;
  const { partyName, address, district, sgId, sgTypecode } = readPromotion();
  const locked = {
    candidateName: PILOT_CANDIDATE.name,
    partyName,
    districtName: district,
    region: address,
    regionName: address,
    necAddr: address,
    sgId,
    sgTypecode,
    electionTypeCode: sgTypecode,
  };
  return { ...meta, ...Object.fromEntries(Object.entries(locked).filter(([, value]) => value)) };
}
