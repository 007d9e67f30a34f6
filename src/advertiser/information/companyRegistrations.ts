import { callServer } from '@/core/http/callServer';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, textOf } from '@/core/values/read';
import type { BodyOf } from '@/core/wire/payload';
import type { ReplyOf } from '@/core/wire/rules';
import type { AdvertiserProfile } from '../profile/profileFields';
import type { Shop } from './shopInformation';

export const COMPANY_PROFILE_LABELS = {
  businessName: '회사 이름',
  ownerName: '대표자 이름',
  address: '사업장 주소',
  businessNumber: '사업자번호 10자리',
  businessOpenDate: '개업일 8자리',
};

export type CompanyField = keyof typeof COMPANY_PROFILE_LABELS;
export const COMPANY_FIELDS = Object.keys(COMPANY_PROFILE_LABELS) as CompanyField[];

/** What a registration certificate says. Whatever else the server knows of it travels along. */
export type AdvertiserCompanyProfile = Record<CompanyField, string> & Row;

export interface AdvertiserCompany {
  id: string | number;
  /** Shown when the company is saved again, so that no newer record is overwritten. */
  version: string | number;
  profile: AdvertiserCompanyProfile;
}

export const EMPTY_COMPANY_PROFILE = readCompanyProfile({});

function readCompanyProfile(record: unknown): AdvertiserCompanyProfile {
  const row = isRow(record) ? record : {};
  const fields = COMPANY_FIELDS.map((field) => [field, textOf(row[field])]);
  return { ...row, ...(Object.fromEntries(fields) as Record<CompanyField, string>) };
}

/** What is known of the company by the advertiser's shop. Only the phone of its registration keeps the numbers. */
export function companyProfileOf({ saved, ownerName }: Shop, phone?: AdvertiserProfile): AdvertiserCompanyProfile {
  const { businessName, adress: address } = saved;
  const { businessNumber, businessOpenDate } = phone ?? {};
  return readCompanyProfile({ businessName, ownerName, address, businessNumber, businessOpenDate });
}

const isKey = (value: unknown): value is string | number => typeof value === 'string' || typeof value === 'number';

function readCompany(record: unknown): AdvertiserCompany {
  if (!isRow(record) || !isKey(record.id) || !isKey(record.version)) throw new Error('COMPANY_INVALID');
  return { id: record.id, version: record.version, profile: readCompanyProfile(record.profile) };
}

type Path = 'advertiser/companies' | 'ocr/business-registration';

/** Fails with the server's code. */
async function askServer<Asked extends Path>(path: Asked, body: BodyOf<Asked>): Promise<Row> {
  const timeoutMs = path === 'ocr/business-registration' ? 100_000 : 15_000;
  const reply: ReplyOf<Path> = await callServer(path, body, { timeoutMs });
  if (reply.is === 'done') return reply.said;
  throw new Error(reply.is === 'refused' ? reply.why : 'REQUEST_FAILED');
}

export async function listCompanies(): Promise<AdvertiserCompany[]> {
  const { companies } = await askServer('advertiser/companies', { action: 'list' });
  if (!Array.isArray(companies)) throw new Error('COMPANY_LIST_INVALID');
  return companies.map(readCompany);
}

export async function loadCompany(companyId: AdvertiserCompany['id']): Promise<AdvertiserCompany> {
  return readCompany((await askServer('advertiser/companies', { action: 'load', companyId })).company);
}

/** Saves the profile as a new company, or as the one that is selected. */
export async function keepCompany(
  profile: AdvertiserCompanyProfile,
  selected: AdvertiserCompany | null,
): Promise<AdvertiserCompany> {
  if (!profile.businessName.trim()) throw new Error('NAME_MISSING');
  const target = selected
    ? { action: 'save' as const, companyId: selected.id, expectedVersion: selected.version }
    : { action: 'create' as const };
  return readCompany((await askServer('advertiser/companies', { ...target, profile, confirmed: true })).company);
}

/** Whether the server has what the advertiser has typed. */
const isKept = ({ profile }: AdvertiserCompany, typed: AdvertiserCompanyProfile) =>
  COMPANY_FIELDS.every((field) => profile[field] === typed[field].trim());

/** The company that was made although its answer got lost; null when there is none. */
export const findKept = async (typed: AdvertiserCompanyProfile): Promise<AdvertiserCompany | null> =>
  (await listCompanies()).findLast((company) => isKept(company, typed)) ?? null;

/** The company as the server has it now; fails when that isn't what the advertiser has typed. */
export async function readBack(kept: AdvertiserCompany, typed: AdvertiserCompanyProfile): Promise<AdvertiserCompany> {
  const loaded = await loadCompany(kept.id);
  if (!isKept(loaded, typed) || loaded.version !== kept.version) throw new Error('READBACK_MISMATCH');
  return loaded;
}

export async function readCertificate(imageBase64: string, mimeType?: 'application/pdf') {
  const body = mimeType ? { mimeType, imageBase64 } : { imageBase64 };
  return readCompanyProfile((await askServer('ocr/business-registration', body)).profile);
}

const digitsOf = ({ businessNumber }: AdvertiserCompanyProfile) => businessNumber.replace(/\D/g, '');

/** A company may get another name, but never another number. Where one of the numbers is missing, the name tells. */
export function isOtherCompany(saved: AdvertiserCompanyProfile, typed: AdvertiserCompanyProfile): boolean {
  const numbers = [digitsOf(saved), digitsOf(typed)];
  return numbers.every(Boolean)
    ? numbers[0] !== numbers[1]
    : saved.businessName !== '' && saved.businessName !== typed.businessName.trim();
}

const REFUSALS: Record<string, string | undefined> = {
  COMPANY_ALREADY_EXISTS: '이미 저장된 회사예요. 회사 목록에서 선택해 주세요.',
  NAME_MISSING: '회사 이름을 입력해 주세요.',
  VERSION_CONFLICT: '다른 곳에서 먼저 바뀐 회사예요. 회사 목록을 불러와 다시 선택한 뒤 고쳐 주세요.',
};

export const companyFailure = (error: unknown): string =>
  REFUSALS[messageOf(error)] ??
  '처리하지 못했어요. 입력 내용은 유지됩니다. 로그인·입력 내용과 연결 상태를 확인해 주세요.';
