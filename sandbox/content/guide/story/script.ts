import type { SoundId } from "@/core/sound/SoundIds";
import { type StoryNode, StoryNodeType } from "@/guide/story/StoryNode";
import { CAST } from "./cast";

type Line = readonly [speaker: keyof typeof CAST | "hero", text: string, voice?: SoundId];

export function talk(...lines: Line[]): StoryNode {
  const dialogList = lines.map(([role, text, voice]) =>
    role === "hero" ? { text, voice } : { text, voice, role, name: CAST[role].name },
  );
  return { type: StoryNodeType.Talk, dialogList };
}

/** Up to sixteen characters fit a line at full size. */
export function narrate(...lines: string[]): StoryNode {
  return { type: StoryNodeType.Narration, dialogList: lines.map((text) => ({ text })) };
}
