import { type Player, playerRecord } from "@sandbox/server/runtime";
import type { HunterBox } from "@/guild/model/hunter";

const BOXES_PER_PLAYER = 1000;

/** What is the player's own in the hunt, whatever the guild. Change it in place. */
export const hunters = playerRecord("guildHunter", () => ({
  boxes: [] as Required<HunterBox>[],
  lastBox: 0,
  /** The week whose chest has been taken. */
  chestWeek: 0,
}));

export function findBox(player: Player, id: number): Required<HunterBox> | undefined {
  return hunters.of(player).boxes.find(({ boxid }) => boxid === id);
}

export function addBox(player: Player, privilegeid: number): HunterBox {
  const hunter = hunters.of(player);
  hunter.lastBox = (hunter.lastBox + 1) % BOXES_PER_PLAYER;
  const box = { boxid: player.id * BOXES_PER_PLAYER + hunter.lastBox, privilegeid, end: 0, count: 0 };
  hunter.boxes.push(box);
  return box;
}
