import type { HostView } from './hostViews.ts';

type Style = HostView['style'];

export const SCREEN = { width: 360, height: 740 };

/** Numbers without a unit; all others are points. */
const BARE = /^(flex|flexGrow|flexShrink|opacity|zIndex|fontWeight|aspectRatio)$/;
const SIDES: [name: string, sides: string[]][] = [
  ['Horizontal', ['Left', 'Right']],
  ['Vertical', ['Top', 'Bottom']],
  ['Start', ['Left']],
  ['End', ['Right']],
];
/** What only a phone knows, or what moves a sheet that has come to rest on a real one. */
const LEFT_OUT =
  /^(includeFontPadding|textAlignVertical|elevation|tintColor|transform|resizeMode|outline.*|.*Animat.*)$/;

const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
const cssValue = (name: string, value: unknown) =>
  name === 'flex' ? `${value} 1 0%` : typeof value === 'number' && !BARE.test(name) ? `${value}px` : String(value);

/** The more exact of two names counts on a phone, wherever it stands. */
function toCss(style: Style): string {
  const rules = Object.entries(style).flatMap(([name, value]): [string, unknown, number][] => {
    if (value === undefined || value === null || LEFT_OUT.test(name)) return [];
    const [found, sides = []] = SIDES.find(([ending]) => /^(margin|padding)/.test(name) && name.endsWith(ending)) ?? [];
    if (found) return sides.map((side) => [name.replace(found, side), value, 1]);
    return [[name, value, /(Left|Right|Top|Bottom|Grow|Shrink|Basis)/.test(name) ? 2 : 0]];
  });
  return rules
    .sort((one, other) => one[2] - other[2])
    .map(([name, value]) => `${kebab(name)}:${cssValue(name, value)}`)
    .join(';')
    .replaceAll('"', "'");
}

const asText = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const element = (name: string, style: Style, inside: string, lines?: number) =>
  `<div class="${name}" style="${toCss(style)}${lines ? `;-webkit-line-clamp:${lines}` : ''}">${inside}</div>`;

/** Of the screens that lie on each other only the uppermost can be seen. */
const uppermost = (children: HostView['children']) => {
  const isScreen = (child: HostView | string) => typeof child !== 'string' && child.type === 'RNSScreen';
  const top = children.findLast(isScreen);
  return children.filter((child) => !isScreen(child) || child === top);
};

const spans = (children: HostView['children']): string =>
  children
    .map((child) =>
      typeof child === 'string' ? asText(child) : `<span style="${toCss(child.style)}">${spans(child.children)}</span>`,
    )
    .join('');

function draw(view: HostView | string): string {
  if (typeof view === 'string') return element('text loose', {}, asText(view));
  const { type, style, props, entry, children } = view;
  // The launch picture and its like go by a movement, which nothing here makes.
  if (type === 'RNSScreenStackHeaderConfig' || style.zIndex === 1000) return '';
  if (type === 'Text')
    return element(`text${props.numberOfLines ? ' cut' : ''}`, style, spans(children), props.numberOfLines);
  if (type === 'TextInput')
    return element(`field${props.multiline ? '' : ' line'}`, style, element('text', {}, asText(entry)));
  if (type === 'Image' || type.startsWith('RNSVGSvg')) return element('view picture', style, '');
  if (type === 'Modal')
    return element(`view layer${props.transparent ? '' : ' filled'}`, {}, children.map(draw).join(''));
  if (type !== 'RCTScrollView') return element('view', style, uppermost(children).map(draw).join(''));
  const content = children.flatMap((child) => (typeof child === 'string' ? [] : child.children));
  const inside = element(props.horizontal ? 'view row' : 'view', view.contentStyle, content.map(draw).join(''));
  return element(`view scroller${props.horizontal ? ' across' : ''}`, style, inside);
}

/** How a phone lays its views out, where that isn't how browsers do. */
export const LOOK = `
  .view, .field { display: flex; flex-direction: column; flex-shrink: 0; align-items: stretch; align-content: flex-start }
  div { position: relative; box-sizing: border-box; min-width: 0; min-height: 0; border: 0 solid #000 }
  .row { flex-direction: row }
  .text { display: block; flex-shrink: 0; max-width: 100%; white-space: pre-wrap; word-break: keep-all; overflow-wrap: anywhere; font-size: 14px }
  .cut { display: -webkit-box; -webkit-box-orient: vertical; overflow: hidden }
  .field { font-size: 14px; overflow: hidden }
  .field > .text { font-size: inherit }
  .line { justify-content: center; white-space: nowrap }
  .scroller { flex-grow: 1; flex-shrink: 1; overflow: hidden }
  .picture { background: #D8DEE9 }
  .layer { position: absolute; inset: 0; z-index: 1000 }
  .filled { background: #fff }
  .screen { width: ${SCREEN.width}px; height: ${SCREEN.height}px; display: flex; flex-direction: column; overflow: hidden; background: #fff }
  .bar { position: absolute; left: 0; right: 0; z-index: 9999; background: rgba(255, 0, 0, 0.12); pointer-events: none }`;

/** Layers lie over the whole screen, wherever they stand; the later ones over the earlier. */
function liftLayers(view: HostView, layers: HostView[]): HostView {
  const children = view.children.flatMap((child): HostView['children'] => {
    if (typeof child === 'string') return [child];
    if (child.type !== 'Modal') return [liftLayers(child, layers)];
    const place = layers.push(child) - 1;
    layers[place] = liftLayers(child, layers);
    return [];
  });
  return { ...view, children };
}

/** A screen as the phone lays it out; its own bars are red. */
export function screenHtml(roots: HostView[], bars: { top: number; bottom: number }): string {
  const layers: HostView[] = [];
  const beneath = roots.map((root) => liftLayers(root, layers));
  return `<div class="screen">${[...beneath, ...layers].map(draw).join('')}
  <div class="bar" style="top:0;height:${bars.top}px"></div><div class="bar" style="bottom:0;height:${bars.bottom}px"></div></div>`;
}
