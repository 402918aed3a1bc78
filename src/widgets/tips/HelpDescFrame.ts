import { vyr } from "@/core/log/vyr";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, resources } from "@/engine";
import { helpDescFrameSkin } from "./HelpDescFrame.skin";

/** The help text of a feature. It is as high as the text, within limits, unless it is given a height. */
export class HelpDescFrame extends BasePopFrame<PartsOf<typeof helpDescFrameSkin>> {
  constructor() {
    super("HelpDescFrame", helpDescFrameSkin);
  }

  /** @param values What the text leaves open. */
  override preData(type?: string, height?: number, ...values: readonly string[]): void {
    if (height) this.height = height;
    if (type) this.load(type, values).catch((error: unknown) => vyr.warn("Could not load the help texts", error));
  }

  private async load(type: string, values: readonly string[]): Promise<void> {
    const texts = await resources.loadJson<Record<string, string>>("desc_json");
    if (!this.disposed) this.parts.descTxt.richText = StringUtil.getString(texts[type], ...values);
  }
}
