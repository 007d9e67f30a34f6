import { spawn } from 'node:child_process';
import { startServer } from '../sandbox/server.ts';
import { writeFonts } from './webFonts.ts';
import { writeMapFiles } from './webMap.ts';

const port = Number(process.env.PORT ?? 8080);
const bundlerPort = Number(process.env.BUNDLER_PORT ?? 8081);

await writeFonts({ everyIcon: true });
writeMapFiles();

const bundler = spawn('expo', ['start', '--port', String(bundlerPort)], {
  stdio: 'inherit',
  env: {
    ...process.env,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_ENV_API_BASE_URL: 'same-origin',
    EXPO_PUBLIC_ENV_E2E_ISOLATION: 'true',
    EXPO_PUBLIC_TEST_API_URL: 'same-origin',
    EXPO_PUBLIC_WEB_DOMAIN: 'same-origin',
  },
});
bundler.on('exit', (code) => process.exit(code ?? 0));

const server = await startServer({ port, bundler: `http://localhost:${bundlerPort}`, control: true });
console.log(`\n  퀼로라 (changes show at once)  ${server.url}\n`);
