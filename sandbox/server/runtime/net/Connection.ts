import * as v from "valibot";
import { CloseCode, LinkPush, LinkRequest } from "@/core/net/wire";
import type { GameServer } from "../GameServer";
import type { Link, Session } from "../world/Session";

const INTERNAL_ERROR = 1011;
const frameSchema = v.pipe(v.string(), v.parseJson(), v.tupleWithRest([v.pipe(v.number(), v.integer())], v.unknown()));
const helloSchema = v.tuple([v.literal<number>(LinkRequest.hello), v.number(), v.string()]);

/** One client's connection, whatever carries it: the handshake, then its requests. */
export class Connection implements Link {
  private session: Session | undefined;
  private closed = false;

  constructor(
    private readonly server: GameServer,
    private readonly transport: Link,
  ) {}

  receive(text: string): void {
    if (this.closed) return;
    const parsed = v.safeParse(frameSchema, text);
    const frame = parsed.success ? parsed.output : undefined;
    if (!this.session) this.shakeHands(frame);
    else if (!frame) this.server.log("rejected", `malformed frame of ${this.session.accountId}`);
    else if (frame[0] === LinkRequest.ping) this.signal(LinkPush.pong);
    else this.server.handle(this.session, frame[0], frame.slice(1));
  }

  send(frame: string): void {
    if (!this.closed) this.transport.send(frame);
  }

  /** Ends the session at once, without waiting for the other side. Also to be called when the other side has gone. */
  close(code: number): void {
    if (this.closed) return;
    this.closed = true;
    this.transport.close(code);
    if (this.session) this.server.logOut(this.session);
  }

  private shakeHands(frame: unknown): void {
    const accountId = this.authenticate(frame);
    if (accountId === undefined) {
      this.server.log("refused", "a connection without a valid login key");
      this.close(CloseCode.Refused);
      return;
    }
    const previous = this.server.sessions.get(accountId)?.link;
    previous?.send(JSON.stringify([LinkPush.replaced]));
    previous?.close(CloseCode.Replaced);

    this.signal(LinkPush.welcome);
    this.session = this.server.logIn(accountId, this);
    if (!this.session) this.close(INTERNAL_ERROR);
  }

  private authenticate(frame: unknown): number | undefined {
    if (!v.is(helloSchema, frame)) return undefined;
    const [, accountId, key] = frame;
    return this.server.transact((world) => world.accounts.acceptsLoginKey(accountId, key)) ? accountId : undefined;
  }

  private signal(id: number): void {
    this.send(JSON.stringify([id]));
  }
}
