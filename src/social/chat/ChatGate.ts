import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { checkIsOpenByType } from "@/core/switches/switchTests";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { CHAT_SWITCH, HORN, takesHorn } from "./rules";

const REPEAT_MS = 60_000;

/** What becomes of the text in the input line. */
export type Verdict = "send" | "keep" | "clear";

/** What every line of the player must pass before its channel is asked, wherever it is typed. */
export class ChatGate {
  /** The frame clock's time from which the next line may be sent. */
  private _lastTime = 0;
  private latelySpeak = "";

  /** Tells the player why a line can't be sent. The time of one that can starts the wait for the next. */
  checkLine(text: string, channel: number): Verdict {
    const verdict = this.checkSpeaker(channel);
    if (verdict !== "send") return verdict;
    if (!text.trim()) return refuse("keep", "chat115");
    if (GApp.timer < this._lastTime) return refuse("keep", "chat5", StaticData.CHAT_INTERVAL);
    if (text === this.latelySpeak && GApp.timer - this._lastTime <= REPEAT_MS) return refuse("keep", "chat16");
    this.latelySpeak = text;
    this.startWait();
    return "send";
  }

  /** An emoticon may be repeated. */
  checkEmoticon(channel: number): boolean {
    return this.checkSpeaker(channel) === "send" && this.checkWait();
  }

  /** Whatever the player owns can be shown without a horn. */
  checkShow(): boolean {
    return this.checkPlayer() === "send" && this.checkWait();
  }

  private checkSpeaker(channel: number): Verdict {
    const { chat } = App;
    const verdict = this.checkPlayer();
    if (verdict !== "send") return verdict;
    if (chat.horn <= 0 && takesHorn(channel, chat.freeLines)) {
      OutputAlert.show(HORN);
      return "keep";
    }
    return "send";
  }

  private checkPlayer(): Verdict {
    const { forbid, chapter } = App.playerVo;
    if (!checkIsOpenByType(CHAT_SWITCH)) return refuse("keep", "chat116");
    if (forbid) return refuse("keep", "chat_forbidden");
    return chapter < StaticData.CHAT_CH ? refuse("clear", "public044", StaticData.CHAT_CH) : "send";
  }

  private checkWait(): boolean {
    if (GApp.timer < this._lastTime) return refuse(false, "chat5", StaticData.CHAT_INTERVAL);
    this.startWait();
    return true;
  }

  private startWait(): void {
    this._lastTime = GApp.timer + 1000 * StaticData.CHAT_INTERVAL;
  }
}

function refuse<Answer>(answer: Answer, ...tip: Parameters<typeof showTip>): Answer {
  showTip(...tip);
  return answer;
}
