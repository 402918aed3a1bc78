import {
  type Alteration,
  alter,
  type Content,
  column,
  type DisplayObject,
  FILL,
  Group,
  type GroupProps,
  group,
  Image,
  Label,
  type LinearOptions,
  type LinearProps,
  type Props,
  row,
  splitContent,
} from "@/engine";
import { themeImage } from "./marks";
import { heading, ONE_LINE, OUTLINE } from "./texts";
import { type ThemeArtName, themeArt } from "./themeArt";
import { colors, frameMetrics, spacing } from "./tokens";

const POPUP_TRIM = 3;
const POPUP_TITLE_HEIGHT = 56;

/** Makes a builder of children in a row or column on a background, which is as large as they need. */
function surface(art: ThemeArtName, line: typeof row, defaults: LinearProps) {
  return (...content: Content<LinearProps>): Group => {
    const [given, children] = splitContent(content);
    const [options, props] = splitLinear({ ...defaults, ...given });
    return group(props, themeImage(art, FILL), line({ ...FILL, ...options }, ...children));
  };
}

function splitLinear({ gap, padding, align, justify, ...props }: LinearProps): [LinearOptions, GroupProps] {
  return [{ gap, padding, align, justify }, props];
}

const PANEL = { padding: [spacing.md, 16], gap: spacing.sm } as const;
const PILL = { height: 30, padding: [0, spacing.md], gap: 6, justify: "center", elastic: false } as const;
const BAR = { left: 0, right: 0, gap: spacing.sm, touchThrough: false } as const;

export const panel = surface("panel", column, PANEL);
/** Sunk into a page, panel or pop-up: for lists, rewards and long texts. */
export const insetPanel = surface("panel_inset", column, PANEL);
/** For the one thing on a screen that matters most. */
export const goldPanel = surface("panel_gold", column, PANEL);
/** Lets the map show through. */
export const glassPanel = surface("panel_glass", column, { ...PANEL, gap: spacing.xs });
/** One entry of a list, with its children side by side. */
export const rowPlate = surface("row", row, { padding: [10, 14], gap: spacing.md });
export const pill = surface("pill", row, PILL);
export const goldPill = surface("pill_gold", row, PILL);
/** A dark band that fades at its ends, behind a name or a figure. */
export const banner = surface("banner", row, { ...PILL, height: 40, padding: [0, 64] });
/** The picture at the head of a page of rewards or tasks. */
export const pageBanner = (source?: string): Image =>
  new Image().set({ source, width: 500, height: 150, alignSelf: "center" });
/** The same in a window. */
export const popBanner = (source: string): Image => pageBanner(source).set({ width: 430, height: 129 });
/** The bars at the top and bottom of a full screen. */
export const headerBar = surface("header", row, {
  ...BAR,
  top: 0,
  height: frameMetrics.headerHeight,
  padding: { left: 24, right: spacing.md },
});
export const footerBar = surface("footer", row, {
  ...BAR,
  bottom: 0,
  height: frameMetrics.tabRowHeight,
  padding: [0, 14],
});

/** For a row skin's "selected" state: gives a `rowPlate` a gold rim. */
export function highlightPlate(plate: Group): Alteration {
  const [background] = plate.children;
  if (!(background instanceof Image)) throw new Error("Only a row plate can be highlighted");
  return alter(background, { source: themeArt("row_selected") });
}

/** What lies behind a full screen. It fills its group and stops touches. */
export function pageBackground(props?: GroupProps): Group {
  return group(
    { ...FILL, touchThrough: false, ...props },
    themeImage("page", FILL),
    themeImage("hills", { left: 0, right: 0, bottom: 60, height: 300 }),
  );
}

/** Has no picture below its children, nor a look of its own as controls do. */
function isBareGroup(child: DisplayObject): child is Group {
  const kind: unknown = child.constructor;
  return child instanceof Group && kind === Group && !(child.children[0] instanceof Image);
}

const SMALL_PRINT: readonly number[] = [colors.textMuted, colors.textSoft];

/** Lets small print be read that has the page's landscape behind it, and no panel. */
function outlineSmallPrint(children: readonly DisplayObject[]): void {
  for (const child of children) {
    if (child instanceof Label) {
      const { textColor, stroke } = child;
      if (stroke === 0 && SMALL_PRINT.includes(textColor)) child.set({ ...OUTLINE, textColor: colors.textSoft });
    } else if (isBareGroup(child)) outlineSmallPrint(child.children);
  }
}

/** A screen's content between header and tab row: a column within the margins. */
export function page(...content: Content<LinearProps>): Group {
  const [props, children] = splitContent(content);
  outlineSmallPrint(children);
  return column({ ...FILL, padding: [16, frameMetrics.margin], gap: spacing.md, ...props }, ...children);
}

/** The row of actions that ends a page or pop-up. */
export function footer(...content: Content<LinearProps>): Group {
  const [props, children] = splitContent(content);
  return row({ gap: spacing.lg, justify: "evenly", padding: [spacing.xs, 0], ...props }, ...children);
}

export type PopupProps = LinearProps & {
  /** Usually a `popupTitle`. Without it there is no title band. */
  title?: DisplayObject;
  /** Usually a `popupCloseButton`. */
  close?: DisplayObject;
};

/** A gold-trimmed window around a column. It is as high as its content unless given a height. */
export function popupPanel(...content: Content<PopupProps>): Group {
  const [{ title, close, ...given }, children] = splitContent(content);
  const padding = { top: spacing.lg, left: 24, right: 24, bottom: 26 };
  const [options, props] = splitLinear({
    width: frameMetrics.popupWidth,
    touchThrough: false,
    padding,
    gap: 16,
    ...given,
  });
  const top = title ? POPUP_TRIM + POPUP_TITLE_HEIGHT : 0;
  const window = group(props, themeImage("popup", FILL), column({ ...FILL, top, ...options }, ...children));
  if (title) window.addChild(titleBand(title));
  if (close) window.addChild(close);
  return window;
}

function titleBand(title: DisplayObject): Group {
  return group(
    { left: POPUP_TRIM, right: POPUP_TRIM, top: POPUP_TRIM, height: POPUP_TITLE_HEIGHT },
    themeImage("popup_title", FILL),
    flanked(title, { ...FILL, bottom: 2 }, 64),
  );
}

/** A heading between two gold flourishes. Give it a label to change the words later. */
export function sectionHeading(words: string | Label, props?: LinearProps): Group {
  return flanked(typeof words === "string" ? heading(words, ONE_LINE) : words, props);
}

function flanked(middle: DisplayObject, props?: LinearProps, width = 96): Group {
  const flourish = { width, height: width / 8 };
  return row(
    { gap: 10, justify: "center", ...props },
    themeImage("flourish", flourish),
    middle,
    themeImage("flourish", { ...flourish, scaleX: -1 }),
  );
}

/** A fine gold rule across a column. */
export function divider(props?: Props<Image>): Image {
  return themeImage("divider", { alignSelf: "stretch", height: 2, ...props });
}
