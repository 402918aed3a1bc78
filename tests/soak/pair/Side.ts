import type { Player } from "@sandbox/server/runtime";
import type { TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import type { PushId, RequestId } from "@/core/net/messages";
import type { Random } from "@/engine/time/random";

/** What becomes of a request on a bad line: it comes once, twice, late, or as the last before the link breaks. */
const FATES = ["once", "once", "once", "once", "once", "twice", "late", "last"] as const;

/** One of the two players: his device, what it has heard, and the requests that are still on their way. */
export class Side {
  readonly id: number;
  granted = 0;
  private client: TestClient | undefined;
  private heard = new Map<number, unknown>();
  private underway: (() => void)[] = [];

  constructor(
    private readonly server: TestServer,
    private readonly chance: Random,
    readonly name: string,
  ) {
    this.id = this.logIn().id;
  }

  get isOnline(): boolean {
    return this.client !== undefined;
  }

  /** Also from a second device, which puts the first out. */
  logIn(): TestClient {
    this.lose();
    this.client = this.server.login(this.name);
    return this.client;
  }

  cut(): void {
    this.client?.logout();
    this.lose();
  }

  /** The link is gone, whatever the server knows of it. */
  lose(): void {
    this.client = undefined;
    this.heard.clear();
    this.underway = [];
  }

  /** The latest push of its kind on this link. */
  last<Payload>(id: PushId<Payload>): Payload | undefined {
    this.listen();
    return this.heard.get(id) as Payload | undefined;
  }

  onServer<T>(work: (player: Player) => T): T {
    return this.server.inWorld((world) => work(world.player(this.id)));
  }

  readonly ask = <Args extends unknown[]>(id: RequestId<Args>, ...args: NoInfer<Args>): void => {
    const fate = this.chance.pick(FATES);
    const send = () => {
      this.listen();
      if (this.client && !this.client.attempt(id, ...args)) this.granted++;
      this.listen();
    };
    if (fate === "late") this.underway.push(send);
    else send();
    if (fate === "twice") send();
    if (fate === "last") this.cut();
  };

  /** Over a good line. Fails when the server refuses. */
  must<Args extends unknown[]>(id: RequestId<Args>, ...args: NoInfer<Args>): this {
    this.listen();
    this.client?.send(id, ...args);
    return this;
  }

  deliverLate(): void {
    for (const send of this.underway.splice(0)) send();
  }

  private listen(): void {
    for (const [id, payload] of this.client?.inbox.splice(0) ?? []) this.heard.set(id, payload);
  }
}
