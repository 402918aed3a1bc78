import { Registry } from "../../features/Registry";
import { LazyClass } from "./LazyClass";
import type { FrameClass, PopupClass, ViewData, ViewSource } from "./screenTypes";
import { UIResManager } from "./UIResManager";

export interface UIConfig {
  /** Open frames without loading their group first, and release their resources by the list given to `addFrame`. */
  autoLoad: boolean;
  /** Opening an open frame hands it the parameters, instead of closing it. */
  reopenFrame: boolean;
  /** Keep a closed view's group until those closed after it need the room. */
  recycleDelay: boolean;
  /** Keep it for good. With `recycleDelay`, also keep the listed resources of all other closed screens. */
  cacheRes: boolean;
}

export interface LoadingIndicator {
  show(): void;
  hide(): void;
}

/** Answers whether the screen or tab of that id may be shown; it tells the player itself when not. */
export type OpenCheck = (id: string) => boolean;

/** What the UI manager is told at start-up: which screens exist, and how to treat them. */
export class UISet {
  protected readonly config: UIConfig = {
    autoLoad: false,
    reopenFrame: false,
    recycleDelay: false,
    cacheRes: false,
  };

  protected readonly _uiClz = new Registry<string, LazyClass<FrameClass>>("frames");
  protected readonly _popuiClz = new Registry<string, LazyClass<PopupClass>>("pop-ups");
  protected readonly _viewDict = new Registry<string, ViewData>("tab views");
  protected readonly _coexistFrameDict = new Set<string>();
  protected readonly _fristOpenDict = new Set<string>();

  protected _loading: LoadingIndicator | undefined;
  protected prerequisite: ((viewId: string) => Promise<void> | undefined) | undefined;
  protected _fristCall: ((frameId: string) => void) | undefined;
  protected _existFrameCall: ((exists: boolean) => void) | undefined;
  protected openCheck: OpenCheck | undefined;
  protected openViewCheck: OpenCheck | undefined;
  protected tabCheck: OpenCheck | undefined;
  private readonly returnTerms: { screens: ReadonlySet<string>; hold: () => boolean }[] = [];

  setConfig(config: Partial<UIConfig>): void {
    Object.assign(this.config, config);
  }

  addFrame(id: string, source: ViewSource<string, FrameClass>, ...resourceNames: string[]): void {
    this._uiClz.register(id, new LazyClass(id, source));
    if (resourceNames.length > 0) UIResManager.instance.addUIRes(id, ...resourceNames);
  }

  addPopUI(id: string, source: ViewSource<string, PopupClass>): void {
    this._popuiClz.register(id, new LazyClass(id, source));
  }

  addView(view: ViewData): void {
    this._viewDict.register(view.id, view);
  }

  addSheetRes(key: string, ...resourceNames: string[]): void {
    UIResManager.instance.addRes(key, ...resourceNames);
  }

  disposeRes(key: string): void {
    UIResManager.instance.destroyRes(key);
  }

  /** The frame opens on top of the others instead of closing them. */
  addCoexistFrame(id: string): void {
    this._coexistFrameDict.add(id);
  }

  /** Treats a frame as coexisting for the opens that `open` starts, and for no later one. */
  whileCoexisting<Result>(id: string, open: () => Result): Result {
    if (this._coexistFrameDict.has(id)) return open();
    this._coexistFrameDict.add(id);
    try {
      return open();
    } finally {
      this._coexistFrameDict.delete(id);
    }
  }

  /** The first opening of this frame is reported to the callback of `setFristOpen`. */
  addFristOpen(id: string): void {
    this._fristOpenDict.add(id);
  }

  setFristOpen(callback: (frameId: string) => void): void {
    this._fristCall = callback;
  }

  setOpenCheck(check: OpenCheck): void {
    this.openCheck = check;
  }

  setOpenViewCheck(check: OpenCheck): void {
    this.openViewCheck = check;
  }

  /** Asked when a tab view is opened while its frame is already showing. */
  setTabCheck(check: OpenCheck): void {
    this.tabCheck = check;
  }

  /** No way back, from a map or another screen, leads to these frames once the terms no longer hold. */
  returnOnlyWhile(hold: () => boolean, screens: ReadonlySet<string>): void {
    this.returnTerms.push({ screens, hold });
  }

  protected mayReturnTo(frameId: string): boolean {
    return this.returnTerms.every(({ screens, hold }) => !screens.has(frameId) || hold());
  }

  setLoading(indicator: LoadingIndicator): void {
    this._loading = indicator;
  }

  /** A view whose code has to be fetched waits for what this answers, and so may count on every feature. */
  setPrerequisite(prerequisite: (viewId: string) => Promise<void> | undefined): void {
    this.prerequisite = prerequisite;
  }

  /** The callback is told after every open and close whether a frame is on screen. */
  setExistFrame(callback: (exists: boolean) => void): void {
    this._existFrameCall = callback;
  }

  /** Every frame and pop-up that can be opened by id. */
  get registeredIds(): string[] {
    return [...this._uiClz.keys(), ...this._popuiClz.keys()];
  }

  /** Whether the screen's feature is part of this build. */
  isRegistered(id: string): boolean {
    return this._uiClz.get(this.frameIdOf(id)) !== undefined;
  }

  /** The id of a tab view's host; a frame's own. */
  protected frameIdOf(id: string): string {
    return this._viewDict.find(id)?.fid ?? id;
  }
}
