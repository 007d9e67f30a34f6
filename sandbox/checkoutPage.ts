/**
 * Sent to a page of any origin, since the app may run on any address: the message is of use only to the member who
 * paid.
 */
const REPORT = `
  const report = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  };`;

/**
 * Stands in for the payment gateway's page. What is paid for stands behind the "#" of its address; the end is told the
 * two ways in which a gateway tells it: by the address to which the page returns, and by a message.
 */
export const CHECKOUT_HTML = `<!doctype html><html lang="ko"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>결제</title>
<style>
  body { margin: 0 auto; max-width: 26rem; padding: 1.5rem; font: 1rem/1.6 sans-serif; color: #171a2b; word-break: keep-all }
  small { color: #737a92 } h1 { margin: .25rem 0; font-size: 1.25rem } strong { font-size: 1.75rem }
  button { display: block; width: 100%; margin-top: .75rem; padding: .9rem; border: 1px solid #d8dbe7;
    border-radius: .9rem; background: #fff; font: inherit; font-weight: 700 }
  button:first-of-type { margin-top: 2rem; border: 0; background: #171a2b; color: #fff }
</style></head><body>
<small>체험용 결제창 · 실제로 결제되지 않습니다</small>
<h1 id="name"></h1><strong id="amount"></strong>
<button id="pay"></button><button id="fail">결제 실패</button><button id="close">결제 취소</button>
<script>${REPORT}
  const { payment } = JSON.parse(decodeURIComponent(location.hash.slice(1)));
  const at = (id) => document.getElementById(id);
  at('name').textContent = payment.name;
  at('amount').textContent = payment.amount.toLocaleString('ko-KR') + '원';
  at('pay').textContent = payment.pay_method === 'vbank' ? '가상계좌 발급' : '카드로 결제';
  at('pay').onclick = async () => {
    at('pay').disabled = true;
    const taken = await fetch('/checkout/pay', {
      method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(payment),
    });
    const { imp_uid } = await taken.json();
    location.replace('/checkout/return?' + new URLSearchParams({ success: taken.ok, imp_uid }));
  };
  at('fail').onclick = () => report({ success: false, error_code: 'CARD_REFUSED' });
  at('close').onclick = () => report({ success: false, error_code: 'CLOSED' });
  report({ ready: true });
</script></body></html>`;

/** In a browser the app can't see where the page has gone, so the last one says it. */
export const RETURN_HTML = `<!doctype html><html lang="ko"><head><meta charset="utf-8"><title>결제</title></head><body>
<script>${REPORT}
  report(Object.fromEntries(new URLSearchParams(location.search)));
</script></body></html>`;
