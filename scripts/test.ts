import { spawn } from 'node:child_process';

/**
 * Runs a script of package.json, whose words only matter when it fails; after a failure no other stage begins.
 * What npm would run before it is a stage of its own here.
 */
function pass(script: string, stdio: 'pipe' | 'inherit' = 'pipe'): Promise<void> {
  const start = Date.now();
  const stage = spawn('npm', ['run', '--silent', '--ignore-scripts', script], { stdio: ['ignore', stdio, stdio] });
  let output = '';
  for (const stream of [stage.stdout, stage.stderr]) {
    stream?.on('data', (text) => {
      output += text;
    });
  }
  return new Promise((resolve) => {
    stage.on('close', (code) => {
      const line = `${script} ${Math.round((Date.now() - start) / 1000)} s`;
      if (code === 0) {
        console.log(`✔ ${line}`);
        resolve();
      } else {
        console.log(`${output}\n✘ ${line}`);
        process.exitCode = 1;
      }
    });
  });
}

// The bundler leaves most cores idle, and the compiler takes one of them.
const checks = Promise.all([pass('check'), pass('unit')]);
const build = pass('prejourneys');

void checks.then(() => pass('phone'));
void Promise.all([checks, build]).then(() => pass('journeys', 'inherit'));
