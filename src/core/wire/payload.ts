/** Every REST call by its path. Each file in `rest/` adds those of its family. */
// biome-ignore lint/suspicious/noEmptyInterface: the families fill it.
export interface RestCalls {}

/** The records that travel as one field of a form, by that field's name; filled like the calls. */
// biome-ignore lint/suspicious/noEmptyInterface: the families fill it.
export interface FormPayloads {}

/** What a path wants to be sent; further fields may go along. */
export type BodyOf<Path extends string> = Path extends keyof RestCalls ? RestCalls[Path]['body'] : object;

/** What a path answers. Any field may be missing, and others may come along: nothing on either side enforces these. */
export type AnswerOf<Path extends string> = Path extends keyof RestCalls
  ? Partial<RestCalls[Path]['answer']> & Record<string, unknown>
  : Record<string, unknown>;

/** A form whose record the server looks for under the payload's own name; the caller adds the files. */
export function formWith<Name extends keyof FormPayloads>(name: Name, payload: FormPayloads[Name]): FormData {
  const form = new FormData();
  form.append(name, JSON.stringify(payload));
  return form;
}
