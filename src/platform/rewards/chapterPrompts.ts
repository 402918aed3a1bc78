import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { checkQQCollection, checkQQColorSign, checkQQSubscribe, type HostRewardId } from "./hostRewards";

interface Prompt {
  chapter: number;
  allowed(): boolean;
  popup: HostRewardId;
}

const PROMPTS: readonly Prompt[] = [
  { chapter: 3, allowed: checkQQSubscribe, popup: "QQSubscribeFrame" },
  { chapter: 7, allowed: checkQQCollection, popup: "QQCollectionFrame" },
  { chapter: 12, allowed: checkQQColorSign, popup: "QQColorSignFrame" },
];

/** A chapter is reached amid a boss's spoils and newly opened functions, which go first. */
class PromptAction extends UnaskedPopupAction<[Prompt]> {
  override beforeCheck(): boolean {
    return super.beforeCheck() && !App.guide.hasGuide;
  }

  protected override execute(): void {
    const [{ allowed, popup }] = this.paramData;
    if (allowed()) this.showPopup(popup, []);
    else this.overAction();
  }
}

/** Offers the host's rewards one by one as the player reaches their chapters, but never on logging in. */
export function promptAtChapters(): void {
  let recorded = 0;
  const updateEnforce = () => {
    const { chapter } = App.playerVo;
    const isNews = App.common.sendOver && recorded > 0 && chapter !== recorded;
    const prompt = isNews && PROMPTS.find((each) => each.chapter === chapter);
    if (prompt) App.aqueue.addAction(PromptAction, prompt);
    recorded = chapter;
  };
  DispatcherManager.addListener(GEvent.SEND_OVER, updateEnforce);
  DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, updateEnforce);
}
