import type { PushId, RequestId } from "@/core/net/messages";
import { LinkPush, LinkRequest, type PushFrame } from "@/core/net/wire";
import type { GameServer } from "../GameServer";
import { Connection } from "../net/Connection";
import type { Player } from "../world/Player";

const NORMAL_CLOSE = 1000;

/** Of a push frame's text, whose first value it is. */
const idOf = (text: string): number => Number.parseInt(text.slice(1), 10);

/** A logged-in player without a browser. Everything is synchronous: the answers are there when `send` returns. */
export class TestClient {
  private readonly read: PushFrame[] = [];
  /** Their text, as tests look at few pushes, and a login brings hundreds of kilobytes. */
  private readonly unread: string[] = [];
  closeCode: number | undefined;
  private connection: Connection;
  private readonly session: string | undefined;
  private pushesHeard = 0;

  constructor(
    private readonly server: GameServer,
    private readonly takeComplaints: () => string[],
    readonly id: number,
    private readonly loginKey: string,
  ) {
    this.connection = this.connect();
    this.send(LinkRequest.hello, id, loginKey);
    this.session = this.last(LinkPush.welcome);
  }

  /** Every push since the login or the last request. */
  get inbox(): PushFrame[] {
    for (const text of this.unread.splice(0)) this.read.push(JSON.parse(text));
    return this.read;
  }

  /** Sends a request that must be granted. */
  send<Args extends unknown[]>(id: RequestId<Args>, ...args: NoInfer<Args>): this {
    const refusal = this.attempt(id, ...args);
    if (refusal) throw new Error(refusal);
    return this;
  }

  /** Sends any arguments, well-typed or not. Gives the reason when the server refused or rejected them. */
  attempt(id: number, ...args: unknown[]): string | undefined {
    this.unread.length = this.read.length = 0;
    this.takeComplaints();
    this.connection.receive(JSON.stringify([id, ...args]));
    return this.takeComplaints()[0];
  }

  pushes<Payload>(id: PushId<Payload>): Payload[] {
    return this.inbox.filter((frame) => frame[0] === id).map((frame) => frame[1] as Payload);
  }

  last<Payload>(id: PushId<Payload>): Payload | undefined {
    return this.pushes(id).at(-1);
  }

  /** Seeds or reads the player's state on the server, in a transaction. */
  onServer<T>(work: (player: Player) => T): T {
    return this.server.transact((world) => work(world.player(this.id)));
  }

  /** Runs a game master's command, whoever the player is. */
  gm(line: string): void {
    this.onServer((player) => player.runGmCommand(line));
  }

  logout(): void {
    this.connection.close(NORMAL_CLOSE);
  }

  /** Breaks the link without a goodbye. */
  loseLink(): void {
    this.connection.lose();
  }

  /** Comes back to the session, if the server still knows it. */
  restoreLink(): void {
    this.connection = this.connect();
    this.send(LinkRequest.hello, this.id, this.loginKey, this.session, this.pushesHeard);
  }

  private connect(): Connection {
    return new Connection(this.server, {
      send: (text) => {
        if (idOf(text) > 0) this.pushesHeard++;
        this.unread.push(text);
      },
      close: (code) => {
        this.closeCode = code;
      },
    });
  }
}
