import { existsSync } from 'node:fs';
import { connect } from 'node:net';
import { join, resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import multipart from '@fastify/multipart';
import files from '@fastify/static';
import fastify, { type FastifyError, type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { Server as SocketServer } from 'socket.io';
import { isRow } from '../../src/core/values/read.ts';
import { bearerOf, memberOfAccess } from '../records/members.ts';
import { addControlRoutes } from './control.ts';
import type { Endpoint, SandboxFile, SandboxRequest } from './family.ts';
import { leanBody } from './lean.ts';
import { Sandbox } from './sandbox.ts';

export interface ServerOptions {
  port: number;
  /** The folder of the built client; without one only the services answer. */
  client?: string;
  /** Where the data is kept; in memory when absent. */
  folder?: string;
  control?: boolean;
  /** Address of a running bundler that serves the client instead of a built folder. */
  bundler?: string;
}

const pack = promisify(gzip);

const NOT_FOUND = { ok: false, message: 'not found' };

export async function startServer(options: ServerOptions) {
  const sandbox = await Sandbox.open(options.folder);
  const app = fastify({ bodyLimit: 64 * 1024 * 1024, forceCloseConnections: true });
  await app.register(multipart, { limits: { fileSize: 64 * 1024 * 1024, files: 40 } });
  // Some calls are posted without a body but with the JSON type.
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    try {
      done(null, text ? JSON.parse(String(text)) : {});
    } catch (error) {
      done(Object.assign(error as Error, { statusCode: 400 }));
    }
  });

  // What went wrong is this server's business: the member's phone only hears whose fault it was.
  app.setErrorHandler<FastifyError>((error, request, reply) => {
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(`[${request.url}]`, error);
    const message = status >= 500 ? '서버에서 처리하지 못했습니다.' : '요청을 읽을 수 없습니다.';
    return reply.code(status).send({ ok: false, message });
  });

  // As services do: a list of events takes a slow line seven times as long unpacked.
  app.addHook('onSend', async (request, reply, answer) => {
    const mayPack = request.headers['accept-encoding']?.includes('gzip') && !reply.hasHeader('Content-Encoding');
    if (typeof answer !== 'string' || answer.length < 1000 || !mayPack) return answer;
    reply.header('Content-Encoding', 'gzip').removeHeader('Content-Length');
    return pack(answer);
  });

  for (const endpoint of sandbox.endpoints) {
    app.route({
      method: endpoint.method,
      url: `/${endpoint.path}`,
      handler: (request, reply) => answer(sandbox, endpoint, request, reply),
    });
  }
  if (options.control) addControlRoutes(app, sandbox);
  if (options.bundler) await forwardToBundler(app, options.bundler);
  else if (options.client) await serveClient(app, resolve(options.client));

  await app.listen({ port: options.port, host: 'localhost' });
  sandbox.listen(new SocketServer(app.server, { maxHttpBufferSize: 1e8 }));
  const address = app.server.address();
  const port = typeof address === 'object' && address ? address.port : options.port;
  return { url: `http://localhost:${port}`, sandbox, close: () => app.close() };
}

/** As a line does that breaks. */
function hangUp(reply: FastifyReply): void {
  reply.hijack();
  reply.raw.destroy();
}

async function answer(sandbox: Sandbox, endpoint: Endpoint, request: FastifyRequest, reply: FastifyReply) {
  const path = request.url.slice(1).split('?')[0] ?? '';
  const { body, files: sent } = await readBody(request);
  const member = memberOfAccess(sandbox.db, bearerOf(request.headers));
  sandbox.control.note(path, body, Boolean(member));

  const forced = sandbox.control.next(path);
  if (forced?.delayMs) await wait(forced.delayMs);
  await forced?.hold?.(reply.raw);
  if (forced?.drop === 'before') return hangUp(reply);
  if (forced?.status !== undefined) return reply.code(forced.status).send(forced.body ?? {});
  if (!endpoint.open && !member) return reply.code(401).send({ ok: false, code: 'UNAUTHORIZED' });

  const asked: SandboxRequest = {
    path,
    body,
    files: sent,
    member,
    query: request.query as Record<string, string>,
    params: request.params as Record<string, string>,
    headers: request.headers as Record<string, string | undefined>,
    db: sandbox.db,
    origin: `${request.protocol}://${request.host}`,
    deliver: sandbox.deliver,
    hangUp: sandbox.hangUp,
  };
  const found = await sandbox.wholly(() => endpoint.handle(asked));
  const result = typeof found === 'function' ? sandbox.wholly(found) : found;
  if (forced?.drop === 'after') return hangUp(reply);
  if (result.type) reply.type(result.type);
  const told = process.env.SANDBOX_LEAN === '1' ? leanBody(endpoint.path, result) : result.body;
  return reply.code(result.status).send(forced?.body ?? told);
}

async function readBody(request: FastifyRequest): Promise<{ body: Record<string, unknown>; files: SandboxFile[] }> {
  if (!request.isMultipart()) return { body: isRow(request.body) ? request.body : {}, files: [] };
  const body: Record<string, unknown> = {};
  const sent: SandboxFile[] = [];
  for await (const part of request.parts()) {
    if (part.type === 'field') body[part.fieldname] = part.value;
    else sent.push({ field: part.fieldname, name: part.filename, type: part.mimetype, bytes: await part.toBuffer() });
  }
  return { body, files: sent };
}

async function serveClient(app: FastifyInstance, folder: string) {
  if (!existsSync(join(folder, 'index.html'))) throw new Error(`no built client in ${folder}: run "npm run build"`);
  await app.register(files, {
    root: folder,
    preCompressed: true,
    setHeaders: (reply, path) => {
      // These carry a hash in their name; the page itself must always be asked for anew.
      const isLasting = /\/(_expo|assets)\/|\.woff2$/.test(path.slice(folder.length));
      reply.header('Cache-Control', isLasting ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });
  // Every other address belongs to the client's own routes.
  app.setNotFoundHandler((request, reply) => {
    const wantsPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    return wantsPage ? reply.sendFile('index.html') : reply.code(404).send(NOT_FOUND);
  });
}

async function forwardToBundler(app: FastifyInstance, bundler: string) {
  app.setNotFoundHandler(async (request, reply) => {
    // The bundler answers any call with the page, which would look like success.
    if (request.method !== 'GET') return reply.code(404).send(NOT_FOUND);
    const response = await fetch(bundler + request.url, { headers: { accept: request.headers.accept ?? '*/*' } });
    const type = response.headers.get('content-type');
    if (type) reply.type(type);
    return reply.code(response.status).send(Buffer.from(await response.arrayBuffer()));
  });
  // The page listens for changed modules on the address it came from.
  const { hostname, port } = new URL(bundler);
  app.server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith('/socket.io')) return;
    const target = connect(Number(port), hostname, () => {
      const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}`);
      target.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`);
      target.write(head);
      socket.pipe(target).pipe(socket);
    });
    target.on('error', () => socket.destroy());
    socket.on('error', () => target.destroy());
  });
}
