import {
  type ComponentType,
  createContext,
  type FunctionComponent,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { useAskAgain } from '@/core/loading';
import { Loading } from './controls/Loading';
import { MissingCode, type MissingCodeProps } from './controls/MissingCode';
import { isClientOutdated, openNewerClient, reopenIfHarmless } from './newerClient';

interface Replacements {
  /** Until the code has come. */
  Meanwhile?: ComponentType;
  /** When it didn't come. */
  Missing?: ComponentType<MissingCodeProps>;
  /** Holds either of them. What isn't a page of its own needs one, or it would share the page that it stands on. */
  Frame?: ComponentType<{ children: ReactNode }>;
}

interface Code<Props> extends Required<Replacements> {
  load: () => Promise<{ default: ComponentType<Props> }>;
  loaded: ComponentType<Props> | null;
}

/** Whether what is drawn here is a page itself, not a part of one that the member uses already. */
export const PageContext = createContext(false);

export type LazyComponent<Props> = FunctionComponent<Props> & {
  /** Brings the code ahead of its first showing, which then needs no second drawing. A failure is told there. */
  fetchAhead: () => void;
};

/**
 * A component whose code comes when it is first shown. React's own `lazy` holds back for 300 ms
 * what has long arrived, and takes the whole app down when the code doesn't come.
 */
export function lazy<Props extends object>(
  load: Code<Props>['load'],
  { Meanwhile = Waiting, Missing = MissingCode, Frame = Bare }: Replacements = {},
): LazyComponent<Props> {
  const code: Code<Props> = { load, loaded: null, Meanwhile, Missing, Frame };
  const fetchAhead = () => void bring(code).catch(() => {});
  return Object.assign((props: Props) => <Lazy code={code} given={props} />, { fetchAhead });
}

async function bring<Props>(code: Code<Props>): Promise<ComponentType<Props>> {
  const { default: Part } = await code.load();
  code.loaded = Part;
  return Part;
}

function Lazy<Props extends object>({ code, given }: { code: Code<Props>; given: Props }) {
  const [Part, setPart] = useState(() => code.loaded);
  const [failure, setFailure] = useState<'offline' | 'outdated' | null>(null);
  const isPage = use(PageContext);

  const bringPart = () =>
    bring(code).then(
      (Loaded) => setPart(() => Loaded),
      async () => {
        const isOutdated = await isClientOutdated();
        if (!isOutdated || !reopenIfHarmless(isPage)) setFailure(isOutdated ? 'outdated' : 'offline');
      },
    );
  useLayoutEffect(() => {
    if (!Part && !failure) void bringPart();
  }, [code, Part, failure, isPage]);

  if (Part) {
    return (
      <PageContext value={false}>
        <Part {...given} />
      </PageContext>
    );
  }
  const { Meanwhile, Missing, Frame } = code;
  const isOutdated = failure === 'outdated';
  const retry = () => (isOutdated ? void openNewerClient() : setFailure(null));
  return (
    <Frame>
      {failure ? <Missing isOutdated={isOutdated} onRetry={retry} /> : <Meanwhile />}
      {failure === 'offline' && <AskAgain ask={() => void bringPart()} />}
    </Frame>
  );
}

/** Apart from what has come, which would else be drawn anew with each change of the screen. */
function AskAgain({ ask }: { ask: () => void }) {
  useAskAgain(true, ask);
  return null;
}

const Bare = ({ children }: { children: ReactNode }) => children;

/** Most code comes before anybody would see that it was awaited. */
const UNSEEN_MS = 300;

function Waiting() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), UNSEEN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLong && <Loading />;
}
