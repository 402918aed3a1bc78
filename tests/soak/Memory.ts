import { writeFileSync } from "node:fs";
import type { CDPSession, Page } from "@playwright/test";

const GROUP = "memory";

/** A page's memory, as the browser's own tools see it. */
export class Memory {
  private constructor(private readonly tools: CDPSession) {}

  static async of(page: Page): Promise<Memory> {
    return new Memory(await page.context().newCDPSession(page));
  }

  /** The script's heap after collection, in bytes. */
  async heap(): Promise<number> {
    await this.tools.send("HeapProfiler.collectGarbage");
    return (await this.tools.send("Runtime.getHeapUsage")).usedSize;
  }

  /** How many objects of one of the browser's classes are alive. */
  async count(className: "WebGLTexture" | "ImageBitmap"): Promise<number> {
    const { tools } = this;
    const prototype = await tools.send("Runtime.evaluate", {
      expression: `${className}.prototype`,
      objectGroup: GROUP,
    });
    const prototypeObjectId = prototype.result.objectId ?? "";
    const { objects } = await tools.send("Runtime.queryObjects", { prototypeObjectId, objectGroup: GROUP });
    const { result } = await tools.send("Runtime.callFunctionOn", {
      objectId: objects.objectId,
      functionDeclaration: "function () { return this.length; }",
    });
    await tools.send("Runtime.releaseObjectGroup", { objectGroup: GROUP });
    return result.value;
  }

  /** Saves what the Memory panel of the browser's tools can load and compare. */
  async saveSnapshot(file: string): Promise<void> {
    const chunks: string[] = [];
    const collect = ({ chunk }: { chunk: string }) => void chunks.push(chunk);
    this.tools.on("HeapProfiler.addHeapSnapshotChunk", collect);
    await this.tools.send("HeapProfiler.takeHeapSnapshot");
    this.tools.off("HeapProfiler.addHeapSnapshotChunk", collect);
    writeFileSync(file, chunks.join(""));
  }
}
