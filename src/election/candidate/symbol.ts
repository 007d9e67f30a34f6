/*
 * Sends a picture of a symbol to the server and returns the uri of the cut-out after it has been
 * optimized. Callers need no catch: each failure along the way ends in null.
 */
import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import { extensionOf, typeOfPicture } from '@/core/images/pictureFile';
import { optimizeElectionSymbolBeforeUpload } from '@/core/images/prepare';
import { messageOf } from '@/core/values/messageOf';
import { files } from '@/platform/files';

/** The symbol alone, as the server cuts it out; null where it can't. */
export async function smartCropElectionSymbolOnServer(uri: string): Promise<string | null> {
  try {
    const name = `election_symbol.${extensionOf(uri)}`;
    const form = new FormData();
    form.append('image', await whileOpen(files.formPart(uri, name, typeOfPicture(uri))), name);
    const reply = await callServer('election/smartCropSymbol', form);
    // An unfinished or empty reply gives null without a warning; only thrown errors are logged.
    if (reply.is !== 'done' || !reply.said) return null;
    // The reply is bare base64, so it gets a data prefix before the optimizer can take it as a
    // uri.
    const cut = await optimizeElectionSymbolBeforeUpload({ uri: `data:image/jpeg;base64,${reply.said}` });
    return cut.uri;
  } catch (error) {
    console.warn('[ELECTION_SYMBOL_SMART_CROP_CLIENT_ERR]', messageOf(error));
    return null;
  }
}
