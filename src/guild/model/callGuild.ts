import { App } from "@/core/App";
import { FamilyMsgProxy } from "./FamilyMsgProxy";

/** Calls the members to a fight or a place, if the player may speak now. Answers whether he could. */
export function callGuild(op: number, words: string): boolean {
  const maySpeak = App.chat.gate.checkShow();
  if (maySpeak) FamilyMsgProxy.sendFamily(op, null, null, words);
  return maySpeak;
}
