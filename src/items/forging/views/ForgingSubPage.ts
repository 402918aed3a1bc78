import type { DisplayObject } from "@/engine";

/** The lower half of a forging page: what the selected part has, and what the page's two buttons do. */
export interface ForgingSubPage extends DisplayObject {
  /** The text keys of the first action and of the one-key action. */
  readonly labels: readonly [first: string, oneKey: string];
  readonly dots: readonly [first: boolean, oneKey: boolean];
  readonly power: number;
  /** The part that the page selects by itself. */
  readonly defaultPart: number;
  updateView(position: number): void;
  __oneHandler(): void;
  __oneKeyHandler(): void;
}
