/** Every REST call by its path. Each file in `rest/` adds those of its family. */
// biome-ignore lint/suspicious/noEmptyInterface: the families fill it.
export interface RestCalls {}

/** The records that travel as one field of a form, by that field's name; filled like the calls. */
// biome-ignore lint/suspicious/noEmptyInterface: the families fill it.
export interface FormPayloads {}

/** A path that the server answers; a misspelt one doesn't compile. */
export type ApiPath = keyof RestCalls;

/** What a path wants to be sent; further fields may go along. */
export type BodyOf<Path extends ApiPath> = RestCalls[Path]['body'];

/** What any answer may say of itself; a refusal says nothing else. */
export interface Verdict {
  ok?: boolean;
  success?: boolean;
  message?: string;
  code?: string;
  error?: string;
}

/** What a path answers. Any field may be missing: nothing on the server's side enforces these. */
export type AnswerOf<Path extends ApiPath> = Partial<RestCalls[Path]['answer']> & Verdict;

/** A form whose record the server looks for under the payload's own name; the caller adds the files. */
export function formWith<Name extends keyof FormPayloads>(name: Name, payload: FormPayloads[Name]): FormData {
  const form = new FormData();
  form.append(name, JSON.stringify(payload));
  return form;
}
