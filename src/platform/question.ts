let open = 0;

/** Android puts the app aside while it asks the member whether something is allowed, as if they had left. */
export async function answerTo<Answer>(question: Promise<Answer>): Promise<Answer> {
  open += 1;
  try {
    return await question;
  } finally {
    open -= 1;
  }
}

export const isQuestionOpen = (): boolean => open > 0;
