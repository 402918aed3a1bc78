import type { Processor, ProcessorHost, ResourceItem } from "@/engine";
import { vyr } from "../log/vyr";

/** What an exporter of configuration may write in place of a double quote. */
const QUOTE_MARK = /\/-[^-]+-\//g;

/** Reads configuration text as JSON. */
export class VyrJsonProcessor implements Processor<unknown> {
  constructor(readonly isReplace: boolean) {}

  async onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<unknown> {
    const text = await host.process(item, "text");
    try {
      return JSON.parse(this.isReplace ? text.replace(QUOTE_MARK, '"') : text);
    } catch (error) {
      vyr.error(`json解析错误！${item.url}`);
      // Failing keeps the broken file out of the cache, and its group from counting as loaded.
      throw error;
    }
  }
}
