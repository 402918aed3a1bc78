import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { heading, ONE_LINE, panel, smallButton, spacing } from "@/widgets/theme";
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

  /** Opens for a player, or closes if it is open for the same. */
  toggle(player: ChatVO): void {
    this.visible = !(this.visible && this.selUid === player.uid);
    this.selUid = player.uid;
    if (this.visible) this.setInfo(player);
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
