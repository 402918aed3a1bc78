import { arg, defineServerFeature, on, sessionMemory, type World } from "@sandbox/server/runtime";
import { AttentionOp, BarragePush, BarrageRequest } from "@/social/barrage/protocol";

const followed = sessionMemory(() => ({ frames: [] as number[] }));

/**
 * Sends comments to all who follow a screen's.
 * @public
 */
export function comment(world: World, frame: number, lines: string[]): void {
  const followers = world.onlinePlayers().filter((player) => followed.of(player).frames.includes(frame));
  for (const player of followers) player.push(BarragePush.comments, { frame, lines });
}

export default defineServerFeature({
  requests: [
    on(BarrageRequest.attention, [arg.oneOf(Object.values(AttentionOp)), arg.natural], (player, op, frame) => {
      const memory = followed.of(player);
      const others = memory.frames.filter((known) => known !== frame);
      memory.frames = op === AttentionOp.Follow ? [...others, frame] : others;
    }),
  ],
});
