/*
 * Keeps the companies of each advertiser in one table and serves listing, loading, creating and
 * updating them through a single endpoint that branches on `action`. Each request first reads the
 * member's own rows, and every later step works on those alone. Two further endpoints hand out a
 * sample certificate as a drawing and as a PDF, and the reading endpoint recognises exactly those
 * two, answering with the matching profile.
 */
import { randomUUID } from 'node:crypto';
import { CERTIFICATE, drawCertificate, printCertificate } from '../pictures/certificate.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';

interface StoredCompany {
  id: string;
  mb_id: number;
  version: number;
  profile: string;
}

/**
 * The profile is stored as JSON text and has to be parsed before it goes out; the owner's id is
 * left behind.
 */
const recordOf = ({ id, version, profile }: StoredCompany) => ({ id, version, profile: JSON.parse(profile) });

/**
 * A missing or null profile becomes an empty object, which the later check for a business name
 * then refuses.
 */
function trimmed(profile: unknown): Record<string, string> {
  const fields = Object.entries((profile as object | null) ?? {});
  return Object.fromEntries(fields.map(([name, value]) => [name, sentText(value).trim()]));
}

/**
 * Only digits count, so 123-45 and 12345 are the same number.
 */
const digitsOf = (profile: Record<string, unknown>) => sentText(profile.businessNumber).replace(/\D/g, '');

const missing = refuse(404, { ok: false, code: 'COMPANY_NOT_FOUND' });

/** The companies of one advertiser, each with its registration certificate. */
export const family: Family = {
  seed(db) {
    db.exec('CREATE TABLE company (id TEXT PRIMARY KEY, mb_id INTEGER, version INTEGER, profile TEXT)');
  },
  endpoints: [
    post('advertiser/companies', ({ db, member, body }) => {
      const memberId = member?.mb_id ?? 0;
      const stored = db.prepare('SELECT * FROM company WHERE mb_id = ? ORDER BY rowid').all(memberId);
      const own = stored as unknown as StoredCompany[];
      if (body.action === 'list') return ok({ ok: true, companies: own.map(recordOf) });

      // The search covers the member's own rows only, so somebody else's company id ends as not
      // found.
      const known = own.find(({ id }) => id === body.companyId);
      if (body.action === 'load') return known ? ok({ ok: true, company: recordOf(known) }) : missing;

      const profile = trimmed(body.profile);
      if (body.confirmed !== true || !profile.businessName) return refuse(400, { ok: false, code: 'PROFILE_INVALID' });
      // The company being edited is no duplicate of itself, and a profile without any digits in
      // its number clashes with none.
      const isTaken = own.some(
        (company) =>
          company !== known && digitsOf(profile) && digitsOf(recordOf(company).profile) === digitsOf(profile),
      );
      if (isTaken) return refuse(409, { ok: false, code: 'COMPANY_ALREADY_EXISTS' });
      if (body.action === 'create') {
        const company = { id: randomUUID(), version: 1, profile };
        db.prepare('INSERT INTO company VALUES (?, ?, 1, ?)').run(company.id, memberId, JSON.stringify(profile));
        return ok({ ok: true, company });
      }
      // Every action other than list, load and create arrives here and is treated as an update.
      if (!known) return missing;
      // Guards against overwriting another edit: with version 3 stored, the first save that
      // expects 3 writes 4, and a second that still expects 3 gets a conflict and must load again.
      if (known.version !== Number(body.expectedVersion)) return refuse(409, { ok: false, code: 'VERSION_CONFLICT' });
      const company = { id: known.id, version: known.version + 1, profile };
      db.prepare('UPDATE company SET version = ?, profile = ? WHERE id = ?').run(
        company.version,
        JSON.stringify(profile),
        company.id,
      );
      return ok({ ok: true, company });
    }),
    openFile('sample-certificates/photo.svg', () => ({ status: 200, type: 'image/svg+xml', body: drawCertificate() })),
    openFile('sample-certificates/paper.pdf', () => ({
      status: 200,
      type: 'application/pdf',
      body: printCertificate(),
    })),
    // Only the certificate drawn here can be read: this machine has no eye for others.
    post('ocr/business-registration', ({ body }) => {
      const sample = body.mimeType === 'application/pdf' ? printCertificate() : drawCertificate();
      // The decoded upload must equal the sample text completely; one changed byte is enough to
      // make it unreadable.
      const isSample = Buffer.from(sentText(body.imageBase64), 'base64').toString() === sample;
      return isSample ? ok({ ok: true, profile: CERTIFICATE }) : refuse(422, { ok: false, code: 'OCR_NO_TEXT' });
    }),
  ],
};
