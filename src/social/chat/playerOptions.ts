import { Registry } from "@/core/features/Registry";
import type { ChatVO } from "./ChatVO";

/** What the menu of a player in the chat offers. */
export interface PlayerOption {
  /** A text key. */
  label: string;
  /** Lower comes first. */
  order: number;
  shown?(player: ChatVO): boolean;
  choose(player: ChatVO): void;
}

export const playerOptions = new Registry<string, PlayerOption>("player options in the chat");
