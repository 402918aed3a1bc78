// Pure: the content build writes these records and draws these pictures.

import { iconPath } from "@/core/resources/iconPath";

export const STORY_DATA = "story_data_json";

/** A node of any other type shows nothing. */
export const StoryNodeType = { Talk: 2, Narration: 3, Couple: 4 } as const;

export interface StoryLine {
  text: string;
  /** The speaker's name and picture. A line of talk without them is the player's. */
  name?: string;
  role?: string;
  /** The sound of the spoken line. */
  voice?: string;
}

/** One step of a story. A feature with a type of its own merges its fields in. */
export interface StoryNode {
  type: number;
  dialogList?: readonly StoryLine[];

  /** Talk whose words are pictures, by name, in place of `dialogList`; and the speaker's head. */
  txts?: readonly string[];
  role?: string;
  /** The numbers of its background and of its continue marker. */
  back?: number;
  goto?: number;
  /** Set when only a tap brings the next picture. */
  auto?: boolean;
}

/** By story key. */
export type StoryData = Readonly<Record<string, readonly StoryNode[] | null>>;

export const getStoryHead = iconPath("story/head");
export const getStoryTxt = iconPath("story/txt");

export const heroRole = (sex: number): string => `hero${sex}`;
export const storyArt = (frame: string): string => `story_json.story_${frame}_png`;
