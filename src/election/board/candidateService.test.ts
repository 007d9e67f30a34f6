/*
 * Pins down how readCandidateRows finds rows in the shapes an answer may take, JSON or XML, bare
 * or wrapped in layers.
 */
import { readCandidateRows } from './candidateService';

const rows = (...names: string[]) => names.map((huboNm) => ({ huboNm }));
const xml = (items: string) => `<?xml version="1.0"?><response><body><items>${items}</items></body></response>`;

// An expected [] means that the service named nobody, null that no list could be read; callers
// tell the two apart, so they mustn't blur. In the case with marks, the inner tags are stripped
// from the name, and the second item yields {} because its one tag has no closing partner.
test.each<[string, unknown, object[] | null]>([
  ['a bare list', rows('한누리'), rows('한누리')],
  ['one candidate alone', { response: { items: { huboNm: '한누리' } } }, rows('한누리')],
  [
    'all layers of the portal',
    { response: { body: { items: { item: rows('한누리', '도가람') } } } },
    rows('한누리', '도가람'),
  ],
  ['an empty list', { response: { body: { items: '', totalCount: 0 } } }, []],
  ['nobody, in words', { response: { header: { resultCode: 'INFO-03' } } }, []],
  ['nobody, in XML', '<response><header><resultCode>INFO-03</resultCode></header></response>', []],
  ['a refused key', '<OpenAPI_ServiceResponse><returnReasonCode>30</returnReasonCode></OpenAPI_ServiceResponse>', null],
  ['the page of a proxy', 'Bad Gateway', null],
  ['a list without a row', { response: { body: { items: { item: [null, []] } } } }, null],
  [
    'XML with marks inside a field',
    xml('<item><huboNm><b>한</b>누리</huboNm></item><ITEM a="1"><x/></ITEM>'),
    [...rows('한누리'), {}],
  ],
  [
    'XML as its author meant it',
    xml('<item><pdfUrl>https://a.kr/?b=1&amp;c=2</pdfUrl></item>'),
    [{ pdfUrl: 'https://a.kr/?b=1&c=2' }],
  ],
])('%s', (_name, answer, expected) => expect(readCandidateRows(answer)).toEqual(expected));
