import { GConfig } from "@/core/GConfig";
import { ticker } from "@/engine";
import { dialogViews } from "./dialogViews";
import { StoryInfo } from "./StoryInfo";
import type { StoryData, StoryNode } from "./StoryNode";

/** How long a node without a view lasts. */
const BLANK_NODE_MS = 50;

interface Telling {
  info: StoryInfo;
  done: (() => void) | undefined;
  /** Ends the node on show, without going on. */
  cancelNode?: () => void;
}

/** Plays one story at a time (`App.story`). */
export class StoryManager {
  private telling: Telling | undefined;

  constructor(private readonly stories: StoryData) {}

  get playing(): boolean {
    return this.telling?.info.playing ?? false;
  }

  getStoryNodeData(key: string): readonly StoryNode[] {
    return this.stories[key] ?? [];
  }

  /**
   * Calls back once: when the story ends, is skipped or is replaced, and at once if there is none under this key.
   * Asking for the story that is playing does nothing, and never calls back.
   */
  play(key: string, done?: () => void): void {
    if (key === this.telling?.info.key) return;
    // The callback of a replaced story may itself have begun one.
    while (this.telling) this.skipStory();
    const nodes = GConfig.TELL_STORIES ? this.getStoryNodeData(key) : [];
    this.telling = { info: new StoryInfo(key, nodes), done };
    this.playNext(this.telling);
  }

  skipStory(): void {
    const done = this.telling?.done;
    this.stopStory();
    done?.();
  }

  /** Ends the story without calling back. */
  stopStory(): void {
    const { telling } = this;
    this.telling = undefined;
    telling?.cancelNode?.();
  }

  private playNext(telling: Telling): void {
    const node = telling.info.next();
    if (!node) {
      this.skipStory();
      return;
    }
    const goOn = () => this.playNext(telling);
    const view = dialogViews.find(node.type)?.(node);
    telling.cancelNode = view ? () => view.dispose() : ticker.after(BLANK_NODE_MS, goOn);
    view?.show(node, goOn);
  }
}
