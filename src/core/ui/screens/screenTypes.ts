import type { DisplayObject } from "@/engine";
import type { SharedScreenId } from "../UIConst";

/**
 * The screens that `App.ui.open` knows, id → class. Declaring one types its open parameters after its `preData`:
 *
 * ```ts
 * declare module "@/core/ui/screens/screenTypes" { interface Frames { PinionFrame: PinionFrame } }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Frames {}

/** Likewise the pop-ups that `App.ui.showPopup` knows. One that only views open needs no id. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Popups {}

/** A tab that can be opened as if it were a screen. */
export interface ViewData {
  readonly id: string;
  /** The frame that hosts it. */
  readonly fid: string;
}

export interface Frame extends DisplayObject {
  readonly id: string;
  /** What brings the screen back as it stands now, where that is not what it was opened with. */
  readonly openParams?: readonly unknown[];
  showFrame(): boolean;
  preData(...params: unknown[]): void;
  /** Builds the tabs that are registered for this frame; `view` is the one asked for. */
  $initViewByData?(view: ViewData, frameData: readonly ViewData[]): void;
  $updateTab?(view: ViewData, ...params: unknown[]): void;
}

export interface Popup extends DisplayObject {
  preData(...params: unknown[]): void;
  show(): void;
}

export type FrameClass = new (id: string) => Frame;
export type PopupClass<P extends Popup = Popup> = new () => P;

export type ScreenId = keyof Frames | SharedScreenId;
export type PopupId = keyof Popups;

export type ParamsOf<View> = View extends { preData(...params: infer Params): void } ? Params : never;
/** A screen that is not built yet takes anything. */
export type ScreenParams<Id> = Id extends keyof Frames ? ParamsOf<Frames[Id]> : unknown[];
export type FrameOf<Id> = Id extends keyof Frames ? Frames[Id] : Frame;

/** A module that exports the view's class under its id, or a function that imports it when it is first opened. */
export type ViewSource<Id extends string, Class> = Record<Id, Class> | (() => Promise<Record<Id, Class>>);
