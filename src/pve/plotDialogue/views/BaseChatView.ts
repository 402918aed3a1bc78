/*
 * Leads a conversation from line to line. `start` shows what has been said and then resumes after
 * the last line or begins with the first. From there it goes in a circle: `say` adds a row, the
 * row announces that it is written, and `robotReplyHandler` writes the next line, offers answers
 * or shows the end. An answer enters the same circle through PLODIALOGUE_FAKE. What has been said
 * is also kept in `App.plotdialogue`, which the rows and answers read and which `forget` empties.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { leaveUnnoted } from "@/core/net/openingRequests";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, column, group, type ItemRenderer, list, type PartsOf, row, scroller, skin } from "@/engine";
import { caption, outlinedText, spacing, warningText } from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { DialogueOp } from "../../godsPlane/protocol";
import { PlotdialogueTempCate } from "../PlotdialogueTempCate";
import { plotStyles } from "../plotStyles";
import { type PlotLine, PlotType } from "../protocol";
import { isCharacters, linesAfter } from "../rules";
import { AthenaChatItem, HEAD } from "./AthenaChatItem";
import { AthenaChatSelItem } from "./AthenaChatSelItem";

const WIDTH = 470;
const HEIGHT = 700;
/**
 * The time for each typed character.
 */
const TYPING_MS = 100;
const SETTLE_MS = 100;
/** How high the said lines are, at most, once there is nothing left to answer. A pop-up may have less room. */
const HEIGHT_AT_END = 620;

const ATHENA_STYLE = {
  line: AthenaChatItem,
  answer: AthenaChatSelItem,
  answersY: 500,
  chat: { y: 0, height: 490 },
  hideTip: false,
};

const chatSkin = skin("BaseChatView", () => {
  const chatList = list<number, ItemRenderer<number>>({ renderer: AthenaChatItem, gap: spacing.md });
  chatList.useVirtualLayout = false;
  const noticeTxt = outlinedText({ visible: false });
  // Indented by a head and the gap beside it, so the notice begins where the character's bubbles
  // do.
  const notice = row({ padding: { left: HEAD + spacing.sm } }, noticeTxt);
  const chatScroller = scroller({ left: 0, right: 0 }, column({ gap: spacing.md }, chatList, notice));
  const tipTxt = caption({ textAlign: "center" });
  const condTxt = warningText({ textAlign: "center" });
  const answerList = list<PlotLine, ItemRenderer<PlotLine>>({ renderer: AthenaChatSelItem, gap: spacing.sm });
  const answers = column({ left: 0, right: 0, gap: spacing.sm }, tipTxt, condTxt, answerList);
  return {
    root: group({ width: WIDTH, height: HEIGHT, touchThrough: false }, chatScroller, answers),
    parts: { chatList, chatScroller, tipTxt, condTxt, answerList, answers, noticeTxt },
  };
});

/** A conversation with a character, told as messages. The character writes, and the player picks an answer. */
export class BaseChatView extends BaseUI<PartsOf<typeof chatSkin>> {
  private plotType: number = PlotType.Athena;
  /**
   * The line from which the chat goes on; 0 until one is known.
   */
  private lastId = 0;
  /**
   * Set while the words for the end of the day are shown, so that `beginDay` knows there is a chat
   * to take up again.
   */
  private isDayOver = false;
  private readonly said = new ArrayCollection<number>();
  /** The character's lines that are still to be written. */
  private readonly replies: number[] = [];

  constructor() {
    super("BaseChatView", chatSkin);
    this.own(() => this.forget());
  }

  setData(plotType: number): void {
    this.plotType = plotType;
    // Before the view is set up only the type is kept, and `initData` starts with it.
    if (this.initFinish) this.start();
  }

  /** Lets the character answer the line that has just been said, or go on after it. */
  robotReplyHandler(id: number): void {
    const line = lineOf(id);
    if (!line) return;
    // A line that nothing follows passes by here, so that the end of the whole chat is shown and
    // not that of the day.
    if (line.postGroup && App.plotdialogue.checkChatEndToDay(this.plotType)) {
      this.showDayEnd();
      return;
    }
    if (this.replies.length === 0) {
      const next = linesAfter(line);
      if (next.length > 0 && !isCharacters(next[0])) {
        this.lastId = id;
        this.offer(next);
        return;
      }
      // Locked lines are left out. If none remains, there is no reply and `showPlotEnd` names the
      // condition.
      this.replies.push(...next.map((each) => each.id).filter((each) => App.plotdialogue.checkcurChatCond(each)));
    }
    const reply = lineOf(this.replies.shift());
    if (reply) this.writeSoon(reply);
    else this.showPlotEnd();
  }

  /** Whether the chat can't go on: the goddess isn't fond enough yet, or all has been said. Says so. */
  showPlotEnd(): boolean {
    const line = lineOf(this.lastId);
    if (!line) return false;
    const next = linesAfter(line);
    if (!line.postGroup) {
      const { answers, chatScroller } = this.parts;
      this.showWords("", "");
      answers.visible = false;
      // A view 700 high with the chat at 0 gives 620, while one 560 high gives 560.
      chatScroller.height = Math.min(HEIGHT_AT_END, this.height - chatScroller.y);
      return true;
    }
    const shut = next.filter(({ id }) => !App.plotdialogue.checkcurChatCond(id));
    // The chat isn't stuck while one of the next lines is open, nor when it is the player's turn,
    // as `offer` tells of locked answers itself.
    if (next.length === 0 || shut.length < next.length || !isCharacters(next[0])) return false;
    this.offer([]);
    this.showWords("", Language.getString("athena_5", shut.at(-1)?.conditionValue ?? 0));
    return true;
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.PLODIALOGUE_FAKE, this.answered);
    this.addGevent(GEvent.ATHENACHAT_ENDONE, this.written);
    this.addGevent(GEvent.ATHENAFAVORINFO, this.beginDay);
    // A tap on the view completes the text being typed.
    this.onTap(this, () => DispatcherManager.dispatch(GEvent.JUMP_ATHENACHAT));
    ClockManager.setInterval(() => DispatcherManager.dispatch(GEvent.ATHENA_CHAT_TIME_HEART), this, TYPING_MS);
  }

  protected override initData(): void {
    this.start();
  }

  private start(): void {
    const { chatList, chatScroller, answerList, answers, tipTxt } = this.parts;
    const style = plotStyles.find(this.plotType) ?? ATHENA_STYLE;
    chatList.itemRenderer = style.line;
    chatList.dataProvider = this.said;
    answerList.itemRenderer = style.answer;
    // What has been said before is first seen from its end.
    chatScroller.set({ ...style.chat, alpha: 0 });
    answers.y = style.answersY;
    tipTxt.alpha = style.hideTip ? 0 : 1;

    const { plotdialogue } = App;
    // A copy, so that lines added during the chat don't change the stored record.
    plotdialogue.cacheIdList = [...plotdialogue.getChatListByType(this.plotType)];
    // Has to come before the rows are filled, or the old lines would be typed out and announced as
    // new.
    plotdialogue.initRecordList();
    this.said.replaceAll(plotdialogue.cacheIdList);
    // A second `setData` can start another chat, which must not go on with the replies of the
    // last.
    this.replies.length = 0;
    this.settle();
    const last = lineOf(plotdialogue.cacheIdList.at(-1));
    if (last) this.resume(last);
    else this.begin();
  }

  private resume(last: PlotLine): void {
    this.lastId = last.id;
    const next = linesAfter(last);
    const [first] = next;
    if (!first || !isCharacters(first)) this.offer(next);
    else if (App.plotdialogue.checkcurChatCond(first.id)) this.robotReplyHandler(last.id);
    // Covers what the branches above leave open: a chat that is over, or one whose next lines are
    // all locked.
    this.showPlotEnd();
  }

  private begin(): void {
    const [first] = PlotdialogueTempCate.instance.getMasTypeTempByMas(this.plotType);
    if (!first) return;
    this.lastId = first.id;
    if (!isCharacters(first)) {
      this.offer(PlotdialogueTempCate.instance.getTempListByTypeAndGroup(this.plotType, first.group));
      return;
    }
    // The first line is reported although the character says it. The character's later lines are
    // shown without a message from here.
    leaveUnnoted(() => GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.Say, this.plotType, first.id));
    this.write(first);
  }

  /** Shows the answers on offer. */
  private offer(lines: readonly PlotLine[]): void {
    const { answers, answerList, chatScroller } = this.parts;
    const [first] = lines;
    // `showPlotEnd` may have hidden the answers. An empty list clears them.
    answers.visible = true;
    answerList.items = lines;
    // The first answer alone decides which tip stands above the list.
    const isShut = first !== undefined && !App.plotdialogue.checkcurChatCond(first.id);
    const tip = isShut ? Language.getString("athena_27", first.conditionValue ?? 0) : Language.getString("athena_4");
    this.showWords(first ? tip : "", "");
    chatScroller.scrollV = Number.POSITIVE_INFINITY;
  }

  private showWords(tip: string, condition: string): void {
    this.parts.tipTxt.text = tip;
    this.parts.condTxt.text = condition;
  }

  private answered(id: number): void {
    // The answers go first, so none can be tapped while the character replies.
    this.offer([]);
    this.say(id);
    this.robotReplyHandler(id);
  }

  private written(id: number): void {
    // An end announced for an earlier line must not move the chat on a second time.
    if (id === this.lastId) this.robotReplyHandler(id);
  }

  private writeSoon(line: PlotLine): void {
    this.parts.noticeTxt.set({ visible: Boolean(line.deadTime), text: Language.getString("athena_60") });
    if (line.deadTime) {
      // Scrolls again, as the notice has made the content longer.
      this.settle();
      ClockManager.setTimeout(() => this.write(line), this, line.deadTime);
    } else this.write(line);
  }

  private write(line: PlotLine): void {
    this.parts.noticeTxt.visible = false;
    this.offer([]);
    // An id stands in the list once, even if the line is written again.
    if (!App.plotdialogue.checkRepeat(line.id)) App.plotdialogue.cacheIdList.push(line.id);
    this.say(line.id);
  }

  private say(id: number): void {
    // Set before the row is added, because `written` compares the row's id with it.
    this.lastId = id;
    this.said.addItem(id);
    this.settle();
  }

  private settle(): void {
    const { chatScroller } = this.parts;
    // Also brings the chat into sight, which `start` has made transparent until it stands at its
    // end.
    ClockManager.setTimeout(() => chatScroller.set({ scrollV: Number.POSITIVE_INFINITY, alpha: 1 }), this, SETTLE_MS);
  }

  private showDayEnd(): void {
    this.isDayOver = true;
    this.offer([]);
    this.showWords(Language.getString("athena_day_end"), "");
  }

  /** Whoever is still here at midnight need not come again. */
  private beginDay(): void {
    // The event alone doesn't mean a new day. The chat goes on only if its end was shown and the
    // record no longer holds one.
    if (!this.isDayOver || App.plotdialogue.checkChatEndToDay(this.plotType)) return;
    this.isDayOver = false;
    this.robotReplyHandler(this.lastId);
  }

  private forget(): void {
    // The lists are shared by whichever chat is open, so they are emptied before the others are
    // told that this one has been left.
    const { plotdialogue } = App;
    plotdialogue.cacheIdList = [];
    plotdialogue.curChatId = 0;
    plotdialogue.resetRecordList();
    DispatcherManager.dispatch(GEvent.UPDATE_ATHENA_CHAT_RP);
  }
}

const lineOf = (id: number | undefined) => PlotdialogueTempCate.instance.getTempById(id);
