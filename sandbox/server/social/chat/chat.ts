import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  gmCommand,
  on,
  type Player,
  playerRecord,
  SECOND,
  serverEvent,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { StaticData } from "@/core/config/StaticData";
import { GoodsReason } from "@/core/goods/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { EMOTICONS, nobleGradeOf, readEmoticons } from "@/social/chat/emoticonCodes";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { CHAT_SWITCH, FREE_WORLD_LINES, HORN, MAX_LINE_LENGTH, maySpeakOn, takesHorn } from "@/social/chat/rules";
import { starOf } from "../../advance/shared/cards";
import { charge, countOf, goodsGained } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { chapterChanged, profileOf } from "../../core/player/profile";
import { rebirth } from "../../core/rebirth";
import { ensureOpen, isOpen } from "../../core/switches";
import { refreshTasks } from "../../guide/tasks/taskBook";
import { byTime, chatterBefore, chatterBetween } from "./chatter";
import { mute, unmute } from "./muted";
import { linesFor, roomOf, sayIn, unsay } from "./rooms";
import { senderOf } from "./sender";

/** Two lines that were sent in time may arrive closer together. */
export const HASTE = SECOND;

/** Until this chapter the strip on the main screen shows made-up talk only. */
const WELCOMED_AT = 5;

const lastLine = playerRecord("chatTime", () => ({ time: 0 }));
const worldLinesToday = dailyRecord("worldLines", () => ({ count: 0 }));
/** What the player has said anywhere, to a single partner as well. */
export const linesToday = dailyRecord("linesSaid", () => ({ count: 0 }));
/** The player has said something in a room. */
export const spoke = serverEvent<[channel: number]>();
const heard = sessionMemory((player) => ({ until: player.now }));

const freeLines = (player: Player): number => FREE_WORLD_LINES - worldLinesToday.of(player).count;

/** The gate that every line and emoticon of a player passes, on whatever way it is sent. Only words must wait. */
export function passGate(player: Player, text = ""): void {
  ensureOpen(player, CHAT_SWITCH);
  const { forbid, chapter } = profileOf(player);
  if (forbid) refuseWithTip("chat_forbidden");
  if (chapter < StaticData.CHAT_CH) refuseWithTip("public044", StaticData.CHAT_CH);
  const emoticons = readEmoticons(text);
  for (const emoticon of emoticons) ensureOwned(player, emoticon);
  if (emoticons.length > 0) return;
  const record = lastLine.of(player);
  if (player.now < record.time + StaticData.CHAT_INTERVAL * SECOND - HASTE) {
    refuseWithTip("chat5", StaticData.CHAT_INTERVAL);
  }
  record.time = player.now;
}

/** What a player has typed or, such as a call for help, the client has worded. */
export function speak(player: Player, channel: number, text: string): void {
  passGate(player, text);
  const { svip, chapter } = profileOf(player);
  const speaker = { svip, chapter, rebirth: rebirth.of(player).grade, isOpen: (id: number) => isOpen(player, id) };
  ensure(maySpeakOn(channel, speaker), "the channel is not open to the player");
  ensure(text.trim(), "an empty line");
  if (takesHorn(channel, freeLines(player))) charge(player, [{ tid: HORN, count: 1 }], GoodsReason.Upgrade);
  const room = found(roomOf(player, channel), "not in such a room");
  sayIn(player.world, room, { ...senderOf(player), op: channel, text, typed: true });
  if (channel === ChatType.CHANNEL_2) worldLinesToday.of(player).count++;
  noteLine(player);
  spoke.emit(player, channel);
}

/** Counts a line that the player has said, on whatever way. */
export function noteLine(player: Player): void {
  linesToday.of(player).count++;
  sendHorns(player);
  refreshTasks(player);
}

function ensureOwned(player: Player, emoticon: number): void {
  const row = rowOf(EMOTICONS, emoticon);
  if (!row) return;
  ensure(profileOf(player).svip >= nobleGradeOf(row), "an emoticon of nobles");
  ensure(!row.cost || starOf(player, row) > 0, "not the player's emoticon");
}

/** All that the player may read now, from the rooms that the player is in. */
export function sendHistory(player: Player): void {
  const lines = [...linesFor(player), ...chatterBefore(player)];
  heard.of(player).until = player.now;
  player.push(ChatPush.history, lines.sort(byTime));
}

function sendHorns(player: Player): void {
  const hasSpoken = linesToday.of(player).count > 0;
  player.push(ChatPush.horn, { horn: countOf(player, HORN), free: freeLines(player), spoke: hasSpoken });
}

export default defineServerFeature({
  requests: [on(ChatRequest.say, [arg.count, arg.line(MAX_LINE_LENGTH)], speak)],
  onLogin(player) {
    sendHistory(player);
    sendHorns(player);
    if (profileOf(player).chapter < WELCOMED_AT) player.push(ChatPush.worldChatStart);
  },
  listeners: [
    when(goodsGained, (player, goods) => {
      if (goods.some(({ tid }) => tid === HORN)) player.beforeCommit(sendHorns);
    }),
    when(chapterChanged, (player, chapter) => {
      if (chapter === WELCOMED_AT) player.push(ChatPush.robotChat);
    }),
  ],
  onNewDay: sendHorns,
  onSecond(player) {
    const ears = heard.of(player);
    for (const line of chatterBetween(player, ears.until, player.now)) player.push(ChatPush.line, line);
    ears.until = player.now;
  },
  gm: {
    unsay: gmCommand("删除发言 <玩家Id>", [arg.count], ({ world }, uid) => unsay(world, uid)),
    mute: gmCommand("禁言 <玩家Id>", [arg.count], ({ world }, uid) => mute(world, uid)),
    unmute: gmCommand("解除禁言 <玩家Id>", [arg.count], ({ world }, uid) => unmute(world, uid)),
  },
});
