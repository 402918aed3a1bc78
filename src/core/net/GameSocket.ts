import { Random } from "@/engine/time/random";
import { isHandlingTouch } from "@/engine/touch/dispatchTouch";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { QVEvent } from "../events/QVEvent";
import { Curtain } from "../features/Curtain";
import { vyr } from "../log/vyr";
import type { Callback } from "../utils/CallbackList";
import { type Answer, Answers } from "./Answers";
import { Dialogue } from "./Dialogue";
import { dropClassKeys } from "./dropClassKeys";
import type { PayloadOf, PushId, RequestId } from "./messages";
import { isAwaited, noteRequest } from "./openingRequests";
import { PushListeners } from "./PushListeners";
import type { Link, Transport, WireData } from "./Transport";
import { CloseCode, LinkPush, LinkRequest, PING_INTERVAL_MS, SILENT_LINK } from "./wire";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The link is down and the connection is trying again. One of the next two or `GAME_RECONNECTION` follows. */
    LINK_LOST: [];
    /** The link goes on where it broke: nothing was missed on either side. */
    LINK_RESUMED: [];
    /** The connection is over for good: only a new login leads back into the game. */
    LINK_ENDED: [reason: EndReason];
    /** The player has begun to wait for an answer, waits long, or has got one; says whether any is late now. */
    ANSWER_AWAITED: [isLate: boolean];
  }
}

export type LinkState = "idle" | "connecting" | "online" | "reconnecting" | "ended";
export type EndReason = "replaced" | "forcedOffline" | "refused" | "unreachable" | "closed";

export interface Credentials {
  uid: number;
  loginKey: string;
}

const END_REASONS = new Map<number, EndReason>([
  [CloseCode.Refused, "refused"],
  [CloseCode.Replaced, "replaced"],
  [CloseCode.ForcedOffline, "forcedOffline"],
]);
const FIRST_RETRY_MS = 500;
const LONGEST_RETRY_MS = 15_000;
/** A player at the loading screen is told soon; one in the game is reconnected for as long as it takes. */
const FIRST_CONNECTION_RETRIES = 3;
/** How soon a link must answer whose player has just come back to the game. */
const WAKING_MS = 5000;
/** Hours of play. Beyond it the link is renewed, which begins the record afresh. */
export const MOST_RECORDED_PUSHES = 10_000;

/**
 * The connection to the game server (`App.socket`): handshake, keep-alive, reconnection and delivery of pushes.
 * Its timers are the platform's, because the network goes on in real time whatever the frame clock does.
 */
export class GameSocket {
  private readonly listeners = new PushListeners();
  private recorded?: [id: number, payload: unknown][];
  /** Those of the listeners that have yet to hear the recorded pushes. */
  private readonly latecomers = new PushListeners();
  private readonly earlyRequests: [id: number, args: unknown[]][] = [];
  /** Apart from the game's chance, whose sequence must not depend on real time. */
  private readonly jitter = new Random();
  private login?: { transport: Transport; credentials: Credentials };
  private readonly dialogue = new Dialogue();
  private readonly answers = new Answers(
    () => this.sendPing(),
    (isLate) => DispatcherManager.dispatch(GEvent.ANSWER_AWAITED, isLate),
  );
  /** What the latest view asked for as it opened, and the latest tap that asked for anything. */
  private opening?: Answer;
  private deed?: { frames: Set<WireData>; answer: Answer };
  private link?: Link;
  private currentState: LinkState = "idle";
  private retries = 0;
  private awaitingAnswer = false;
  private timer?: ReturnType<typeof setTimeout>;

  get state(): LinkState {
    return this.currentState;
  }

  /** Whether the push that is being delivered is a recorded one. */
  get isReplaying(): boolean {
    return this.recorded !== undefined && Curtain.isBehind;
  }

  /** The pushes that anything has listened for. */
  get pushIds(): number[] {
    return this.listeners.ids;
  }

  connect(transport: Transport, credentials: Credentials): void {
    this.dropLink();
    this.login = { transport, credentials };
    this.dialogue.begin();
    this.currentState = "connecting";
    this.retries = 0;
    this.openLink();
  }

  /** Ends the connection for good. */
  close(reason: EndReason = "closed"): void {
    if (this.currentState === "ended") return;
    this.currentState = "ended";
    this.dropLink();
    DispatcherManager.dispatch(GEvent.LINK_ENDED, reason);
  }

  /**
   * The page is in view again, or the device has a network again. A phone may have dropped the link without a word, and
   * nobody is to sit out a pause between two attempts that was meant for an empty room.
   */
  wake(): void {
    if (this.currentState === "online") {
      clearTimeout(this.timer);
      this.ping(WAKING_MS);
    } else if (this.currentState === "reconnecting" && !this.link) {
      clearTimeout(this.timer);
      this.openLink();
    }
  }

  /** A handler that declares a parameter is spared the pushes that come without a payload. */
  addEventListener<Payload>(
    id: PushId<Payload>,
    handler: (payload: NoInfer<Payload>) => void,
    receiver?: unknown,
  ): void {
    this.listeners.add(id, handler, receiver);
    if (this.isReplaying) this.latecomers.add(id, handler, receiver);
  }

  removeEventListener(id: PushId, handler: Callback, receiver?: unknown): void {
    this.listeners.remove(id, handler, receiver);
    this.latecomers.remove(id, handler, receiver);
  }

  /** Keeps the pushes of the latest link, which begin with the whole initial data, until `stopRecording`. */
  recordPushes(): void {
    this.recorded = [];
  }

  /**
   * Step by step, the listeners that were added behind the curtain, and no others, hear the recorded pushes in their
   * order. What arrives in a pause joins the record.
   */
  *replayPushes(): Generator<void> {
    for (let push = this.recorded?.shift(); push; push = this.recorded?.shift()) {
      yield* this.latecomers.deliverInSteps(...push);
      yield;
    }
  }

  /** From now on the latecomers hear the pushes as they arrive. */
  stopRecording(): void {
    this.recorded = undefined;
    this.latecomers.clear();
  }

  /**
   * Sends a request at most once. Requests made before the first connection wait for it. Those made while the link
   * is down reach the server if it still knows the session. Otherwise only those by which a view has opened do.
   */
  sendArgs<Args extends unknown[]>(id: RequestId<Args>, ...args: NoInfer<Args>): void {
    if (this.currentState === "idle" || this.currentState === "connecting") this.earlyRequests.push([id, args]);
    else if (this.currentState === "ended") vyr.log(`Request ${id} dropped: the connection has ended`);
    else this.request(id, args);
  }

  /** Whether a view that has opened still waits for its content. */
  get isFillingView(): boolean {
    return this.opening?.isHere === false;
  }

  private expectAnswer(): Answer {
    return this.currentState === "online" ? this.answers.expect() : { isHere: true };
  }

  private request(id: number, args: unknown[]): void {
    if (!this.login) return;
    const frame = this.login.transport.encode(id, args);
    if (noteRequest(frame)) this.opening = this.expectAnswer();
    else if (isHandlingTouch()) {
      if (this.isImpatient(frame)) return;
      const answer = this.expectAnswer();
      if (this.deed?.answer !== answer) this.deed = { frames: new Set(), answer };
      this.deed.frames.add(frame);
    }
    this.send(frame);
  }

  /** Whoever gets no answer on a slow line taps again, and is not to pay twice. On a usual line he means every tap. */
  private isImpatient(frame: WireData): boolean {
    const { deed, answers } = this;
    if (!answers.areLate || !deed?.frames.has(frame)) return false;
    return !deed.answer.isHere && !answers.isOfThisTask(deed.answer);
  }

  private send(frame: WireData): void {
    this.dialogue.noteRequest(frame);
    if (this.currentState === "online") this.link?.send(frame);
  }

  private openLink(): void {
    if (!this.login) return;
    const { transport, credentials } = this.login;
    this.link = transport.open({
      opened: () => this.write(LinkRequest.hello, [credentials.uid, credentials.loginKey, ...this.dialogue.mark]),
      received: (data) => this.onData(data),
      closed: (code) => this.onClosed(code),
    });
    this.awaitAnswer();
  }

  private dropLink(code?: number): void {
    clearTimeout(this.timer);
    this.link?.close(code);
    this.link = undefined;
    this.answers.giveUp();
  }

  private write(id: number, args: unknown[]): void {
    if (this.login) this.link?.send(this.login.transport.encode(id, args));
  }

  private ping(patience = PING_INTERVAL_MS): void {
    this.awaitAnswer(patience);
    this.sendPing();
  }

  private sendPing(): void {
    this.answers.notePing();
    if (this.currentState === "online") this.write(LinkRequest.ping, [this.dialogue.pushesHeard]);
    else this.answers.giveUp();
  }

  /** Gives the link up unless something arrives in that time; then pings and waits again. */
  private awaitAnswer(patience = PING_INTERVAL_MS): void {
    this.awaitingAnswer = true;
    this.timer = setTimeout(() => {
      if (this.awaitingAnswer) this.onClosed(SILENT_LINK);
      else this.ping();
    }, patience);
  }

  private onData(data: WireData): void {
    this.awaitingAnswer = false;
    const message = this.decode(data);
    if (!message || message.id > 0) this.dialogue.notePush();
    if (!message) return;
    if (dropClassKeys(message.payload)) vyr.error(`Push ${message.id} had keys that name a class`);
    const payload = message.payload ?? undefined;
    this.hearSignal(message.id, payload);
    this.recorded?.push([message.id, payload]);
    this.listeners.deliver(message.id, payload);
    if (this.recorded?.length === MOST_RECORDED_PUSHES && this.currentState === "online") this.renew();
  }

  private hearSignal(id: number, payload: unknown): void {
    if (id === LinkPush.welcome) this.onWelcome(payload as PayloadOf<typeof LinkPush.welcome>);
    else if (id === LinkPush.resumed) this.onResumed(payload as PayloadOf<typeof LinkPush.resumed>);
    else if (id === LinkPush.pong) this.onPong(payload as PayloadOf<typeof LinkPush.pong>);
    else if (id === LinkPush.replaced) this.close("replaced");
    else if (id === LinkPush.forcedOffline) this.close("forcedOffline");
  }

  private onPong(answered: number): void {
    this.dialogue.settle(answered);
    this.answers.noteEcho();
  }

  /** Has the server send the initial data again. */
  private renew(): void {
    this.dialogue.begin();
    this.onClosed(SILENT_LINK);
  }

  private decode(data: WireData): ReturnType<Transport["decode"]> | undefined {
    try {
      return this.login?.transport.decode(data);
    } catch (error) {
      vyr.error("Unreadable frame from the game server", error);
      return undefined;
    }
  }

  private onWelcome(session?: string): void {
    const isReconnection = this.currentState === "reconnecting";
    this.currentState = "online";
    this.retries = 0;
    this.recorded &&= [];
    const lost = this.dialogue.unanswered;
    this.dialogue.begin(session);
    for (const [id, args] of this.earlyRequests.splice(0)) this.request(id, args);
    for (const frame of new Set(lost)) if (isAwaited(frame)) this.send(frame);
    if (isReconnection) DispatcherManager.dispatch(QVEvent.GAME_RECONNECTION);
  }

  private onResumed(state: PayloadOf<typeof LinkPush.resumed>): void {
    this.currentState = "online";
    this.retries = 0;
    for (const frame of this.dialogue.takeUp(state)) this.link?.send(frame);
    DispatcherManager.dispatch(GEvent.LINK_RESUMED);
  }

  private onClosed(code: number): void {
    // A link may report its end even to whoever has closed it, and then nobody is to reconnect.
    if (this.currentState === "ended") return;
    const neverReached = this.currentState === "connecting" && this.retries >= FIRST_CONNECTION_RETRIES;
    const endReason = END_REASONS.get(code) ?? (neverReached ? "unreachable" : undefined);
    if (endReason) {
      this.close(endReason);
      return;
    }
    this.dropLink(SILENT_LINK);
    this.scheduleRetry();
    if (this.currentState === "online") {
      this.currentState = "reconnecting";
      DispatcherManager.dispatch(GEvent.LINK_LOST);
    }
    DispatcherManager.dispatch(QVEvent.SOCKET_ERROR, code);
  }

  private scheduleRetry(): void {
    const longest = Math.min(FIRST_RETRY_MS * 2 ** this.retries, LONGEST_RETRY_MS);
    this.retries++;
    // Spread out, so that a restarted server does not meet all its players in the same instant.
    this.timer = setTimeout(() => this.openLink(), (longest * (1 + this.jitter.next())) / 2);
  }
}
