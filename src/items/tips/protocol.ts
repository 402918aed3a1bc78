import { request } from "@/core/net/messages";

export const TipRequest = {
  sell: request<[bag: number, id: number, count: number]>(30840),
  /** Opens boxes that offer a choice, which counts from 0. */
  openChoice: request<[bag: number, id: number, count: number, choice: number]>(30841),
};

/** Go-to links of goods that fall on the chapter map. */
export const SourceJump = { Road: 840, ChapterBoss: 841 } as const;
