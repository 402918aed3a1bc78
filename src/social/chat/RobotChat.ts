/*
 * Plays scripted lines into the world channel as if players had said them. Three chains, for the
 * conversation, a chapter and the mixed messages, each post one line and then set a timer for
 * their own next step; the conversation hands over to the messages when it runs out. All of them
 * end in post, which stores the line in the chat model and then announces it with the event that a
 * real line raises. The positions and flags live in the one shared instance.
 */
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { GMath } from "@/core/utils/GMath";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import { random } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { ChatType, SpeakerKind } from "./ChatType";
import { ChatVO } from "./ChatVO";

type RobotLines = "FAKE_CONVERSATION" | "FAKE_CHAPTER" | "FAKE_EMOTICON" | "FAKE_MESSAGE";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues extends Record<RobotLines, string[]> {}
}

const FIRST_ID = 10_000;
const IDS = 100;
/** Above what the shield options hide. */
const LEVEL = 201;
const VIP = { lower: 3, upper: 4 };
const INTERVAL = { conversation: 60_000, chapter: 1000, messages: 10_000 };
const EMOTICONS = 2;
const MESSAGES = 4;

/** Made-up talk in the world, for newcomers to whom the real one is not shown yet. */
export class RobotChat {
  private robotStart = false;
  private robotChapterStart = false;
  private conversitionArr: readonly string[] = [];
  private chapterArr: readonly string[] = [];
  private chatArr: string[] = [];
  private index = 0;
  private chapterIndex = 0;

  static get instance(): RobotChat {
    return singleton(RobotChat);
  }

  /** Begins the conversation, a line a minute; the messages follow it. */
  startConversation(): void {
    // The array stays filled after its last line, so a conversation that has begun is not played
    // again.
    if (this.conversitionArr.length > 0) return;
    this.conversitionArr = getChatArrByConfig("FAKE_CONVERSATION");
    this.chatInfo();
  }

  chatInfo(): void {
    const line = this.conversitionArr[this.index++];
    // Three lines go out at 0, 60 and 120 seconds, and at 180 seconds the read past the end starts
    // the messages.
    if (line === undefined) {
      this.startRobotChat();
      return;
    }
    post(line, eitherVip());
    ClockManager.setTimeout(this.chatInfo, this, INTERVAL.conversation);
  }

  startRobotChat(): void {
    if (this.robotStart) return;
    this.robotStart = true;
    this.delayRobotChat();
  }

  /** The lines of a chapter follow one another quickly. The opening is chapter 0. */
  startChapterRobotChat(chapter: number): void {
    if (this.robotChapterStart) return;
    // An entry "3:hello" yields "hello" for chapter 3 and nothing for other chapters, as flatMap
    // drops the empty array.
    this.chapterArr = getChatArrByConfig("FAKE_CHAPTER").flatMap((line) => {
      const [owner, text = ""] = line.split(":");
      return Number(owner) === chapter ? text : [];
    });
    // Must be set before the first step: a chapter without lines clears the flag within that very
    // call, and setting it afterwards would block later chapters.
    this.robotChapterStart = true;
    this.chatChapterInfo();
  }

  chatChapterInfo(): void {
    const line = this.chapterArr[this.chapterIndex++];
    if (line === undefined) {
      this.chapterIndex = 0;
      this.robotChapterStart = false;
      return;
    }
    post(line, eitherVip());
    ClockManager.setTimeout(this.chatChapterInfo, this, INTERVAL.chapter);
  }

  /** Mixes two emoticons with a few messages. */
  delayRobotChat(): void {
    const emoticons = draw(getChatArrByConfig("FAKE_EMOTICON"), EMOTICONS);
    if (emoticons.length < EMOTICONS) return;
    // Taken before the list is replaced. Lines still waiting mean that a timer is due which will
    // go on with the new list, so only an empty list needs a first call.
    const isIdle = this.chatArr.length === 0;
    this.chatArr = [...emoticons, ...draw(getChatArrByConfig("FAKE_MESSAGE"), MESSAGES)];
    if (isIdle) this.robotSendChat();
  }

  robotSendChat(): void {
    const [line] = draw(this.chatArr, 1);
    if (line === undefined) return;
    // Equal lines leave together, so a text that is in the mix twice is said once.
    this.chatArr = this.chatArr.filter((other) => other !== line);
    post(line, VIP.upper);
    ClockManager.setTimeout(this.robotSendChat, this, INTERVAL.messages);
  }

  /** Says what a task of the player's has to tell, with the value for its condition. */
  showBulltin(taskId: number, getSurpass: (condition: number) => number): void {
    // The condition is known only from the task's row, which is why the caller hands over a
    // function and not a value. A task that is not found says nothing.
    const row = App.task.getTaskByIdAndType(taskId, TaskType.RobotBulletin)?.tem;
    if (!row) return;
    const text = StringUtil.getString(String(row.p3 ?? ""), getSurpass(row.type));
    post(text, VIP.upper, { urt: SpeakerKind.Bulletin, name: App.playerVo.name });
  }
}

const getChatArrByConfig = (name: RobotLines): string[] => ConfigManager.instance.getDataByName(name) ?? [];

const eitherVip = (): number => (GMath.rate(50) ? VIP.lower : VIP.upper);

/**
 * Draws without repeating a position, from a copy, so the caller's array stays whole. Asking for 2
 * of 1 line gives 1.
 */
function draw(lines: readonly string[], count: number): string[] {
  const left = [...lines];
  return Array.from({ length: Math.min(count, left.length) }, () =>
    left.splice(random.int(0, left.length - 1), 1),
  ).flat();
}

/**
 * Robots share one uid, though name, sex and title come from a drawn role. The fields in as are
 * spread last, so a bulletin replaces the robot's kind and name and keeps the rest.
 */
function post(text: string, svip: number, as: Partial<ChatVO> = {}): void {
  const { name, sex, apid } = App.campaign.getRobotRoleVo(FIRST_ID + IDS * random.next());
  const { Robot: urt } = SpeakerKind;
  const sender = { uid: FIRST_ID, name, sex, apid: apid ?? 0, svip, vip: svip, grade: LEVEL, urt };
  const vo = ChatVO.of({ ...sender, op: ChatType.CHANNEL_2, text, rtime: App.clock.serverTime, ...as });
  App.chat.addOneChatVo(vo);
  DispatcherManager.dispatch(GEvent.CHAT_UPDATE, vo);
}
