import type { Row } from '@/core/values/read';

/**
 * One REST call: what goes out, what comes back. Both may carry more than is named
 * here, and an answer may carry less: nothing on either side enforces these records.
 */
export interface Call<Body extends object, Answer extends object = object> {
  body: Body;
  answer: Partial<Answer> & Row;
}
