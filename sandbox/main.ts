import { DEMO_ACCOUNTS, DEMO_PASSWORD } from './records/members.ts';
import { CODE } from './records/smsCodes.ts';
import { startServer } from './server/server.ts';

const port = Number(process.env.PORT ?? 8080);
const server = await startServer({
  port,
  client: process.env.QUILLORA_CLIENT ?? 'build/web',
  folder: process.env.SANDBOX_DATA,
  control: process.env.SANDBOX_CONTROL === '1',
}).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Something else uses port ${port}. Another one: PORT=${port + 1} npm start`);
  process.exit(1);
});

console.log(`\n  퀼로라  ${server.url}\n`);
for (const account of DEMO_ACCOUNTS) {
  const phone = account.phone.replace(/^(\d{3})(\d{4})(\d{4})$/, '$1-$2-$3');
  console.log(`  ${phone}  ${DEMO_PASSWORD}  ${account.about}`);
}
console.log(`\n  문자 인증번호  ${CODE}\n`);
