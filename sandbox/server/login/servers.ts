/*
 * Builds the fixed list of servers once at load, with ids that run from 1 without gaps.
 */
import { type ServerEntry, ServerState } from "@/login/service/protocol";

export const SERVER_COUNT = 251;
const CLOSED = [13, 144, 247];

const SCENES = [
  "云海",
  "青峰",
  "紫竹",
  "碧落",
  "沧海",
  "烟霞",
  "星河",
  "玉京",
  "昆仑",
  "蓬莱",
  "扶摇",
  "凌虚",
  "太华",
  "瑶光",
  "长风",
  "明月",
];
const DEEDS = [
  "问道",
  "听松",
  "御剑",
  "踏歌",
  "寻仙",
  "观澜",
  "揽胜",
  "逐鹤",
  "鸣琴",
  "归真",
  "论剑",
  "乘风",
  "悟道",
  "飞花",
  "采莲",
  "望舒",
];

/** The servers of the sandbox's one zone, oldest first. They all lead into the same world. */
export const servers: readonly ServerEntry[] = Array.from({ length: SERVER_COUNT }, (_, index) => {
  const number = index + 1;
  // The deed shifts by one after each round of 16 scenes. Index 16 is back at the first scene but
  // takes deed (16 + 1) % 16 = 1, so no pair repeats within 256 servers.
  const deed = DEEDS[(index + Math.floor(index / SCENES.length)) % DEEDS.length];
  return {
    id: number,
    aid: number,
    an: `${number}服 ${SCENES[index % SCENES.length]}${deed}`,
    s: CLOSED.includes(number) ? ServerState.Closed : ServerState.Open,
  };
});

export function serverById(id: number): ServerEntry | undefined {
  return servers.find((server) => server.id === id);
}
