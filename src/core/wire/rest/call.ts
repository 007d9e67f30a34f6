/** One REST call: what goes out, what comes back. */
export interface Call<Body extends object, Answer extends object = object> {
  body: Body;
  answer: Answer;
}
