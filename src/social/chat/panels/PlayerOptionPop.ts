import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { column, escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { frameMetrics, heading, ONE_LINE, panel, smallButton, spacing } from "@/widgets/theme";
import type { ChatVO } from "../ChatVO";
import { playerOptions } from "../playerOptions";

const WIDTH = 168;

const optionSkin = skin("PlayerOptionPop", () => {
  const nameTxt = heading({ ...ONE_LINE, maxWidth: WIDTH - 24, alignSelf: "center" });
  const options = column({ gap: spacing.xs });
  const menu = panel({ width: WIDTH, touchThrough: false }, nameTxt, options);
  return { root: group(menu), parts: { nameTxt, options } };
});

/** What can be done with the player whose head was tapped. */
export class PlayerOptionPop extends BaseUI<PartsOf<typeof optionSkin>> {
  private selUid = 0;

  constructor() {
    super("PlayerOptionPop", optionSkin);
    this.visible = false;
  }

  /** Opens for a player, near a point of the stage, or closes if it is open for the same. */
  toggle({ x, y }: XY, player: ChatVO): void {
    this.visible = !(this.visible && this.selUid === player.uid);
    this.selUid = player.uid;
    const { parent } = this;
    if (!this.visible || !parent) return;
    this.setInfo(player);
    this.validateNow();
    const at = parent.globalToLocal(x, y);
    this.x = clamp(at.x, 0, parent.width - this.width);
    this.y = clamp(at.y, frameMetrics.headerHeight, parent.height - frameMetrics.tabRowHeight - this.height);
  }

  private setInfo(player: ChatVO): void {
    const { nameTxt, options } = this.parts;
    nameTxt.richText = escapeMarkup(player.name);
    for (const button of [...options.children]) button.dispose();
    const offered = playerOptions.values().filter(({ shown }) => shown?.(player) ?? true);
    for (const { label, choose } of offered.sort((a, b) => a.order - b.order)) {
      const button = options.addChild(smallButton({ label: Language.getString(label), name: label }));
      button.on("tap", () => {
        this.visible = false;
        choose(player);
      });
    }
  }
}
