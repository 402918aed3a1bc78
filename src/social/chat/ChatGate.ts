import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { describeUnmet } from "@/core/conditions/conditionTexts";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { checkIsOpenByType } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { CHAT_SWITCH, HORN, takesHorn } from "./rules";

const REPEAT_MS = 60_000;

/** What every line of the player must pass before its channel is asked, wherever it is typed. */
export class ChatGate {
  /** The frame clock's time from which the next line may be sent. */
  private _lastTime = 0;
  private latelySpeak = "";

  /** Tells the player why a line can't be sent. The time of one that can starts the wait for the next. */
  checkLine(text: string, channel: number): boolean {
    if (!this.checkSpeaker(channel)) return false;
    if (!text.trim()) return refuse("chat115");
    if (GApp.timer < this._lastTime) return refuse("chat5", StaticData.CHAT_INTERVAL);
    if (text === this.latelySpeak && GApp.timer - this._lastTime <= REPEAT_MS) return refuse("chat16");
    this.latelySpeak = text;
    this.startWait();
    return true;
  }

  /** An emoticon may be repeated, and doesn't wait for the next line's time. */
  checkEmoticon(channel: number): boolean {
    return this.checkSpeaker(channel);
  }

  /** Neither what the player shows nor a call for others takes a horn. */
  checkShow(): boolean {
    if (!this.checkPlayer()) return false;
    if (GApp.timer < this._lastTime) return refuse("chat5", StaticData.CHAT_INTERVAL);
    this.startWait();
    return true;
  }

  /** Why the player may not speak, with what else his channel still asks of him. */
  refusal(ofChannel?: string): string | undefined {
    const { forbid, chapter } = App.playerVo;
    if (!checkIsOpenByType(CHAT_SWITCH)) return Language.getString("chat116");
    if (forbid) return Language.getString("chat_forbidden");
    const isTooEarly = chapter < StaticData.CHAT_CH;
    return describeUnmet(isTooEarly ? Language.getString("public044", StaticData.CHAT_CH) : undefined, ofChannel);
  }

  private checkSpeaker(channel: number): boolean {
    const { chat } = App;
    if (!this.checkPlayer()) return false;
    if (chat.horn > 0 || !takesHorn(channel, chat.freeLines)) return true;
    OutputAlert.show(HORN);
    return false;
  }

  private checkPlayer(): boolean {
    const refusal = this.refusal();
    if (refusal !== undefined) msgTip(refusal);
    return refusal === undefined;
  }

  private startWait(): void {
    this._lastTime = GApp.timer + 1000 * StaticData.CHAT_INTERVAL;
  }
}

function refuse(...tip: Parameters<typeof showTip>): false {
  showTip(...tip);
  return false;
}
