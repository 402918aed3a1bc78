/*
 * Lets a resident answer what a player typed in a room with company. A spoken line sets a timer
 * for the channel, and only when it fires are the line and the speaker chosen, from what holds
 * then.
 */
import { defineServerFeature, playerTimer, SECOND, when } from "@sandbox/server/runtime";
import { answerTo } from "../friends/answers";
import { whenNextOnline } from "../friends/residentAnswers";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";
import { spoke } from "./chat";
import { isMuted } from "./muted";
import { type ChatRoom, linesFor, roomOf, sayIn } from "./rooms";
import { senderOf } from "./sender";

const PAUSE = { least: 4 * SECOND, most: 25 * SECOND };

const residentsIn = (room: ChatRoom | undefined): Resident[] =>
  (room?.company?.() ?? []).filter(isResident).filter(({ world, id }) => !isMuted(world, id));

const reply = playerTimer("roomReply", (player, key) => {
  const channel = Number(key);
  const room = roomOf(player, channel);
  // A line that was taken back in the meantime is no longer found, and so gets no answer.
  const line = linesFor(player).findLast(({ uid, op, typed }) => uid === player.id && op === channel && typed);
  const speaker = player.world.pick(residentsIn(room).filter(({ online }) => online));
  if (!room || !line?.text || !speaker) return;
  sayIn(player.world, room, { ...senderOf(speaker), op: channel, text: answerTo(line.text, speaker), typed: true });
});

/** In a room with residents a player doesn't talk to himself. Several lines in a row get one answer. */
export default defineServerFeature({
  timers: [reply],
  listeners: [
    when(spoke, (player, channel) => {
      const returns = residentsIn(roomOf(player, channel)).map((each) => whenNextOnline(each, player.now));
      if (returns.length === 0) return;
      const pause = PAUSE.least + player.world.randomBelow(PAUSE.most - PAUSE.least);
      // Residents who are away count too: the earliest return decides, plus 4 to just under 25
      // seconds.
      reply.set(player, Math.min(...returns) + pause, channel);
    }),
  ],
});
