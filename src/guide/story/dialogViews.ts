import { Registry } from "@/core/features/Registry";
import type { StoryNode } from "./StoryNode";

export interface DialogView {
  /** Plays the node, disposes itself and then calls `done`, once. */
  show(node: StoryNode, done: () => void): void;
  /** Ends it without calling back. */
  dispose(): void;
}

/** What shows a story node, by the node's type. */
export const dialogViews = new Registry<number, (node: StoryNode) => DialogView>("story dialogue views");
