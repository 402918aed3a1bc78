/*
 * Keeps for each session the screens whose comments a player follows, and sends a screen's
 * comments to its followers only. Requests change the list, while other features use the exported
 * functions and the event.
 */
import {
  arg,
  defineServerFeature,
  on,
  type Player,
  serverEvent,
  sessionMemory,
  type World,
} from "@sandbox/server/runtime";
import { AttentionOp, BarragePush, BarrageRequest } from "@/social/barrage/protocol";

const followed = sessionMemory(() => ({ frames: [] as number[] }));

/** A player looks at a screen with comments. */
export const frameFollowed = serverEvent<[frame: number]>();

export const followersOf = (world: World, frame: number): Player[] =>
  world.onlinePlayers().filter((player) => followed.of(player).frames.includes(frame));

/** Sends comments to all who follow a screen's. */
export function comment(world: World, frame: number, lines: string[]): void {
  for (const player of followersOf(world, frame)) player.push(BarragePush.comments, { frame, lines });
}

export default defineServerFeature({
  requests: [
    on(BarrageRequest.attention, [arg.oneOf(Object.values(AttentionOp)), arg.natural], (player, op, frame) => {
      const memory = followed.of(player);
      // The frame is taken out for both operations, so following twice leaves it in once: [3, 5]
      // becomes [5, 3] on following 3.
      const others = memory.frames.filter((known) => known !== frame);
      memory.frames = op === AttentionOp.Follow ? [...others, frame] : others;
      // Emitted after the list is stored, so a listener that calls comment reaches this player
      // too.
      if (op === AttentionOp.Follow) frameFollowed.emit(player, frame);
    }),
  ],
});
