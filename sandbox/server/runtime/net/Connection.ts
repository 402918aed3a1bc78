/*
 * Stands between a transport and a player's session: it parses incoming text, takes the first
 * frame as the hello and hands later requests to the server. A session names one link as its own,
 * and a connection logs it out or has it kept only while it is that link, so an older connection
 * that ends late leaves a resumed session alone. Once closed, a connection drops frames in both
 * directions.
 */
import * as v from "valibot";
import type { PushId } from "@/core/net/messages";
import { CloseCode, LinkPush, LinkRequest } from "@/core/net/wire";
import type { GameServer } from "../GameServer";
import { type Link, Session } from "../world/Session";

const INTERNAL_ERROR = 1011;
const frameSchema = v.pipe(v.string(), v.parseJson(), v.tupleWithRest([v.pipe(v.number(), v.integer())], v.unknown()));
const helloSchema = v.tuple([
  v.literal<number>(LinkRequest.hello),
  v.number(),
  v.string(),
  v.optional(v.string()),
  v.optional(v.number(), 0),
]);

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
    const { session } = this;
    if (!session) this.shakeHands(frame);
    else if (frame?.[0] === LinkRequest.ping) this.signal(LinkPush.pong, session.settle(Number(frame[1])));
    else {
      if (frame) this.server.handle(session, frame[0], frame.slice(1));
      else this.server.log("rejected", `malformed frame of ${session.accountId}`);
      // Comes after the handling, and for malformed frames too; pings don't get here.
      session.noteRequest();
    }
  }

  send(frame: string): void {
    if (!this.closed) this.transport.send(frame);
  }

  /** Ends the session at once, without waiting for the other side. Also to be called when the other side has left. */
  close(code: number): void {
    if (!this.closed) this.transport.close(code);
    // Set before the logout, so that nothing sent during it reaches the transport.
    this.closed = true;
    if (this.session?.link === this) this.server.logOut(this.session);
  }

  /** The other side has gone without a goodbye, and may be back soon. */
  lose(): void {
    this.closed = true;
    if (this.session?.link === this) this.server.keep(this.session);
  }

  private shakeHands(frame: unknown): void {
    const hello = v.safeParse(helloSchema, frame);
    if (!hello.success || !this.isAdmitted(hello.output[1], hello.output[2])) {
      this.server.log("refused", "a connection without a valid login key");
      this.close(CloseCode.Refused);
      return;
    }
    const [, accountId, , key, pushesHeard] = hello.output;
    const previous = this.server.sessions.get(accountId);
    // With neither a previous session nor a key, both sides are undefined and thus equal; `resume`
    // is then skipped and a new session begins.
    if (previous?.key === key && previous?.resume(this, pushesHeard)) {
      this.session = previous;
      return;
    }
    // Closing the old link logs its session out, so this must come before the new login.
    previous?.link.send(JSON.stringify([LinkPush.replaced]));
    previous?.link.close(CloseCode.Replaced);

    const session = new Session(accountId, this);
    // Sent before `logIn`, so that the key arrives ahead of the initial data.
    this.signal(LinkPush.welcome, session.key);
    this.session = session;
    if (!this.server.logIn(session)) this.close(INTERNAL_ERROR);
  }

  private isAdmitted(accountId: number, loginKey: string): boolean {
    return this.server.transact((world) => world.accounts.acceptsLoginKey(accountId, loginKey));
  }

  private signal<Payload>(id: PushId<Payload>, payload: Payload): void {
    this.send(JSON.stringify([id, payload]));
  }
}
