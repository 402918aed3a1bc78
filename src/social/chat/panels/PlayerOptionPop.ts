import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { column, escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { frameMetrics, heading, ONE_LINE, panel, smallButton, spacing } from "@/widgets/theme";
import type { ChatVO } from "../ChatVO";
import { playerOptions } from "../playerOptions";

const WIDTH = 168;
/** Not under the finger, so that a second tap on the same head closes it. */
const BESIDE = 10;

const optionSkin = skin("PlayerOptionPop", () => {
  const nameTxt = heading({ ...ONE_LINE, maxWidth: WIDTH - 24, alignSelf: "center" });
  const options = column({ gap: spacing.xs });
  const menu = panel({ width: WIDTH, touchThrough: false }, nameTxt, options);
  return { root: group(menu), parts: { nameTxt, options } };
});

/** What can be done with the player whose head was tapped. */
export class PlayerOptionPop extends BaseUI<PartsOf<typeof optionSkin>> {
  private selUid = 0;
  /** For whom it was open when the present touch began. */
  private dismissedUid = 0;

  constructor() {
    super("PlayerOptionPop", optionSkin);
    this.visible = false;
  }

  /** Closes at a touch beside it. */
  dismiss(): void {
    this.dismissedUid = this.visible ? this.selUid : 0;
    this.visible = false;
  }

  /** Opens for a player, near a point of the stage, or closes if it is open for the same. */
  toggle({ x, y }: XY, player: ChatVO): void {
    const openFor = this.visible ? this.selUid : this.dismissedUid;
    this.visible = openFor !== player.uid;
    this.dismissedUid = 0;
    this.selUid = player.uid;
    const { parent } = this;
    if (!this.visible || !parent) return;
    this.setInfo(player);
    this.validateNow();
    const at = parent.globalToLocal(x, y);
    this.x = clamp(at.x + BESIDE, 0, parent.width - this.width);
    this.y = clamp(at.y + BESIDE, frameMetrics.headerHeight, parent.height - frameMetrics.tabRowHeight - this.height);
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
