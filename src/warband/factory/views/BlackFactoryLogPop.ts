/*
 * Shows a title and a list of ready-made lines, or a tip when there are none. Both come through
 * preData, and nothing is fetched or refreshed here, so an open log stays as it was handed in.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, rowPlate, spacing } from "@/widgets/theme";

const HEIGHT = 420;

const lineSkin = skin("BlackFactoryLogItem", () => {
  const lineTxt = bodyText({ flex: 1 });
  return { root: rowPlate({ padding: spacing.sm }, lineTxt), parts: { lineTxt } };
});

class BlackFactoryLogItem extends BaseItemRenderer<string, PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  protected override dataChanged(line: string): void {
    // Markup in the line takes effect, so whoever builds it must escape names and other free text
    // first, as showBook does.
    this.parts.lineTxt.richText = line;
  }
}

const popSkin = skin("BlackFactoryLogPop", () => {
  const lineList = list({ renderer: BlackFactoryLogItem, gap: spacing.xs });
  const tipView = emptyListTip();
  // The frame gets no title here, because preData brings one with the lines. The fixed height
  // keeps the popup the same size for a short log and a long one, which scrolls.
  const frameGroup = popGroup(undefined, group({ height: HEIGHT }, scroller(FILL, lineList), tipView));
  return { root: frameGroup, parts: { frameGroup, lineList, tipView } };
});

/** A log of the factory, a line of rich text for each entry. */
export class BlackFactoryLogPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("BlackFactoryLogPop", popSkin);
  }

  override preData(lines: readonly string[], title: string): void {
    const { lineList, tipView } = this.parts;
    this.title = title;
    lineList.items = lines;
    tipView.visible = lines.length === 0;
  }
}
