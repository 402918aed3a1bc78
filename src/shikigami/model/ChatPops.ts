import { App } from "@/core/App";
import { random, resources } from "@/engine";

const RESOURCE = "shikigami_pop_json";

export interface PopData {
  /** By card. A list in `maps`, by scene type, takes the place of every other line. */
  shikigami?: Record<number, { txts?: string[]; maps?: Record<number, string[]> }>;
  /** By slot, each entry from a chapter on. */
  position?: Record<number, { chapter?: number; txts: string[] }[]>;
}

/** What the companions say. The lines are loaded when the first one is asked for. */
class ChatPops {
  private _popData: PopData | undefined;
  private _popLoaded = false;

  pick(slot: number, card: number): string | undefined {
    if (this._popData) return random.pick(linesOf(this._popData, slot, card));
    if (!this._popLoaded) void this.load();
    return undefined;
  }

  private async load(): Promise<void> {
    this._popLoaded = true;
    // Without their lines the companions keep quiet.
    this._popData = await resources.loadJson<PopData>(RESOURCE).catch(() => undefined);
  }
}

export const chatPops = new ChatPops();

function linesOf({ shikigami, position }: PopData, slot: number, card: number): string[] {
  const own = shikigami?.[card];
  const reached = (position?.[slot] ?? []).filter(({ chapter = 0 }) => chapter <= App.playerVo.chapter);
  return own?.maps?.[App.scene.sceneType] ?? [...(own?.txts ?? []), ...reached.flatMap(({ txts }) => txts)];
}
