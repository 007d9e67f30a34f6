/** Keeps looking at the title of the page and puts a better one in its place. The phone shows none. */
export const watchPageTitle = (_mend: (title: string) => string) => () => {};
