export function watchPageTitle(mend: (title: string) => string): () => void {
  const look = () => {
    const title = mend(document.title);
    if (title !== document.title) document.title = title;
  };
  look();
  const timer = setInterval(look, 500);
  return () => clearInterval(timer);
}
