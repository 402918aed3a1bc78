import { once } from "node:events";
import { type AddressInfo, connect, createServer, type Socket } from "node:net";
import { setTimeout as wait } from "node:timers/promises";

const PACKET_BYTES = 4096;

export interface LineSpeed {
  megabits: number;
  /** From a question to its answer. */
  latencyMs: number;
}

/** One way of the line, which all connections share. */
class Lane {
  private freeAt = 0;

  constructor(
    private readonly bytesPerMs: number,
    private readonly delayMs: number,
  ) {}

  /** A connection sends its next packet once the last one is on its way, so that all get their turn. */
  async carry(from: Socket, to: Socket): Promise<void> {
    let arrival = Promise.resolve();
    const arrive = (deliver: () => void) => {
      const journey = wait(this.delayMs);
      arrival = arrival.then(() => journey).then(deliver);
    };
    for await (const data of from) {
      for (let sent = 0; sent < data.length; sent += PACKET_BYTES) {
        const packet = data.subarray(sent, sent + PACKET_BYTES);
        this.freeAt = Math.max(this.freeAt, performance.now()) + packet.length / this.bytesPerMs;
        await wait(this.freeAt - performance.now());
        arrive(() => to.write(packet));
      }
    }
    arrive(() => to.end());
  }
}

/**
 * Puts a slow line before a local server, and gives the address of its far end. The browser's own throttling would count
 * the packed frames of a socket at their unpacked size.
 */
export async function withSlowLine<Result>(
  site: string,
  { megabits, latencyMs }: LineSpeed,
  measure: (farEnd: string) => Promise<Result>,
): Promise<Result> {
  const lane = () => new Lane((megabits * 1000) / 8, latencyMs / 2);
  const [up, down] = [lane(), lane()];
  const line = createServer((near) => {
    const far = connect({ port: Number(new URL(site).port), host: "127.0.0.1" });
    // Either end may hang up at any time.
    up.carry(near, far).catch(() => far.destroy());
    down.carry(far, near).catch(() => near.destroy());
  });
  await once(line.listen(0, "127.0.0.1"), "listening");
  try {
    return await measure(`http://127.0.0.1:${(line.address() as AddressInfo).port}`);
  } finally {
    line.close();
  }
}
