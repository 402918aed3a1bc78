import type { RedDot } from "@/core/redpoint/RedDot";
import { LazyClass } from "@/core/ui/screens/LazyClass";
import type { DisplayObject } from "@/engine";
import type { TabButton } from "../frame/TabButton";

/** Names a tab whichever others are present. Open helpers and go-to links pass it as the page. */
export type TabKey = number | string;

/** What a tab shows. It is made when first selected, and hidden rather than disposed while another shows. */
export interface TabPage extends DisplayObject {
  /** Takes the parameters that followed the tab's key. */
  preData?(...params: unknown[]): void;
  /** Runs each time the page comes into view, and never before it has been built. */
  pageShown?(): void;
  pageHidden?(): void;
}

/** One line of a table of tabs. */
export interface Tab {
  key: TabKey;
  /** The text key of its button. */
  label: string;
  /** The frame's title while it shows, as a text key or a picture; by default the label. */
  title?: string;
  /** The picture behind its page, in place of the frame's own. */
  background?: string;
  /** The part name of its button, for guides and journeys. */
  name?: string;
  /** Its button says that all servers compete there. */
  isGlobal?: boolean;
  /** The picture of any other ribbon on its button. */
  ribbon?: string;
  /** The path of the icon over its label. */
  icon?(selected: boolean): string;
  /** Makes its button, where that is more than the label and an icon. */
  button?(): TabButton;
  page: (() => TabPage) | LazyClass<new () => TabPage>;
  /** What the page's `preData` gets first, before anything that its opener has for it. */
  params?: readonly unknown[];
  /** The tab is left out while this switch is closed. */
  switchId?: number;
  /** Any further condition for turning to it. With `withTip` it says why not. */
  opens?(withTip: boolean): boolean;
  /** Keeps the button of a closed tab, with a lock; a tap says what opens it. */
  teaser?: boolean;
  /** Any further condition for being present. */
  shown?(): boolean;
  redDot?: RedDot;
  /** The tab that it takes the place of: whoever was there goes on here. */
  succeeds?: TabKey;
  /** Lower comes first, 0 by default; equals keep the order of their table. */
  order?: number;
}

/** A page whose code, and the resource group named after it, load when its tab is first selected. */
export function lazyPage<Name extends string>(
  name: Name,
  load: () => Promise<Record<Name, new () => TabPage>>,
): LazyClass<new () => TabPage> {
  return new LazyClass(name, load);
}
