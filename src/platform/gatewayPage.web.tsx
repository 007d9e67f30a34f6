/*
 * Shows the payment page in an iframe and passes on what it posts as messages. With a form, the
 * frame starts without an address and a hidden form is submitted into it by name.
 */
import { useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
import type { GatewayPageProps } from './gatewayPage';

/**
 * The form has to be in the document to be submitted, and can go right after.
 */
function post(address: string, fields: string, target: string): void {
  const form = Object.assign(document.createElement('form'), { action: address, method: 'post', target });
  for (const [name, value] of new URLSearchParams(fields)) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  form.submit();
  form.remove();
}

export function GatewayPage({ address, form, onMessage }: GatewayPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();
  // Calls the latest onMessage without being a dependency, so a new handler doesn't post the form
  // again.
  const hear = useEffectEvent(onMessage);

  // Before anything is drawn: a quick page would have said that it stands, and been taken for one that didn't come.
  useLayoutEffect(() => {
    const page = new URL(address, location.href);
    const listen = ({ source, origin, data }: MessageEvent) => {
      // Both must match: the frame may have moved to another origin, and other windows can post
      // here too.
      if (source === frame.current?.contentWindow && origin === page.origin) hear(String(data));
    };
    addEventListener('message', listen);
    if (form !== undefined) post(address, form, name);
    return () => removeEventListener('message', listen);
  }, [address, form, name]);

  return (
    <iframe
      ref={frame}
      name={name}
      title="결제"
      src={form === undefined ? address : undefined}
      style={{ width: '100%', height: '100%', border: 0 }}
    />
  );
}
