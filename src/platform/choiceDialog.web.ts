import { fontFamily } from './fonts';

interface Choice {
  text: string;
  detail: string;
}

const STYLE = `
  dialog { width: min(360px, calc(100vw - 48px)); box-sizing: border-box; padding: 24px; border: 0; border-radius: 20px;
    font-family: ${fontFamily}; color: #191919; box-shadow: 0 12px 32px rgba(15,23,42,.18) }
  dialog::backdrop { background: rgba(15,23,42,.5) }
  h2 { margin: 0; font-size: 20px }
  p { margin: 8px 0 20px; font-size: 15px; line-height: 23px; color: #475467 }
  button { display: block; width: 100%; min-height: 52px; margin-top: 10px; border: 0; border-radius: 12px;
    background: #FEE500; font: 700 16px/22px ${fontFamily}; color: #191919; cursor: pointer }
  button:focus-visible { outline: 2px solid #191919; outline-offset: 2px }
  small { display: block; font-size: 13px; font-weight: 400 }
  button[value='-1'] { background: none; font-weight: 400; color: #475467 }
`;

/** Stands above whatever the app itself shows. Resolves with the chosen index, -1 when nothing was chosen. */
export function chooseInDialog(title: string, text: string, choices: Choice[], refusal = '취소'): Promise<number> {
  const host = document.body.appendChild(document.createElement('div'));
  const shadow = host.attachShadow({ mode: 'open' });
  const add = (parent: ParentNode, tag: string, content: string) => {
    const element = document.createElement(tag);
    element.textContent = content;
    parent.append(element);
    return element;
  };
  add(shadow, 'style', STYLE);
  const dialog = add(shadow, 'dialog', '') as HTMLDialogElement;
  dialog.ariaLabel = title;
  add(dialog, 'h2', title);
  add(dialog, 'p', text);
  for (const [index, choice] of [...choices, { text: refusal, detail: '' }].entries()) {
    const button = add(dialog, 'button', choice.text) as HTMLButtonElement;
    if (choice.detail) add(button, 'small', choice.detail);
    button.value = String(index < choices.length ? index : -1);
    button.onclick = () => dialog.close(button.value);
  }
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => {
      host.remove();
      resolve(Number(dialog.returnValue || -1));
    };
  });
}
