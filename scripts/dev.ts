import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import { startServer } from '../sandbox/server/server.ts';
import { LOCAL_CLIENT } from './localClient.ts';
import { writeFonts } from './webFonts.ts';
import { writeMapFiles } from './webMap.ts';

const port = Number(process.env.PORT ?? 8080);
const bundlerPort = Number(process.env.BUNDLER_PORT ?? 8081);

await writeFonts({ everyIcon: true });
writeMapFiles();

const bundler = spawn('expo', ['start', '--port', String(bundlerPort)], {
  stdio: 'inherit',
  env: { ...LOCAL_CLIENT, ...process.env },
});
bundler.on('exit', (code) => process.exit(code ?? 0));
// Left behind, it would keep its port from the next start.
process.on('exit', () => bundler.kill());
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());

const address = `http://localhost:${bundlerPort}`;
const server = await startServer({ port, bundler: address, control: true });
// Who opens the page before the bundler listens reads only that it failed.
while (!(await fetch(`${address}/status`).catch(() => null))) await wait(200);
console.log(`\n  퀼로라 (changes show at once)  ${server.url}\n`);
