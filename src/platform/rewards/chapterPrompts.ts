import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { checkQQCollection, checkQQColorSign, checkQQSubscribe } from "./hostRewards";

const PROMPTS = [
  { chapter: 3, allowed: checkQQSubscribe, open: () => SwitchHelps.openQQSubscribe() },
  { chapter: 7, allowed: checkQQCollection, open: () => SwitchHelps.openQQCollection() },
  { chapter: 12, allowed: checkQQColorSign, open: () => SwitchHelps.openQQColorSign() },
];

/** Offers the host's rewards one by one as the player reaches their chapters, but never on logging in. */
export function promptAtChapters(): void {
  let recorded = 0;
  const updateEnforce = () => {
    const { chapter } = App.playerVo;
    const isNews = App.common.sendOver && recorded > 0 && chapter !== recorded;
    recorded = chapter;
    if (isNews) PROMPTS.find((prompt) => prompt.chapter === chapter && prompt.allowed())?.open();
  };
  DispatcherManager.addListener(GEvent.SEND_OVER, updateEnforce);
  DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, updateEnforce);
}
