import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, inputBox, primaryButton, textInput } from "@/widgets/theme";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { LegendOp, MOST_NAME_LENGTH } from "../protocol";
import { isWeaponName } from "../weaponName";

/** The scene of the host's check for names. */
const NAME_SCENE = 1;

const renameSkin = skin("LegendWeaponRenamePop", () => {
  const nameInput = textInput("legendweapon_name_hint", { maxChars: MOST_NAME_LENGTH });
  const okBtn = primaryButton("legendweapon_rename");
  const frameGroup = popGroup("legendweapon_rename", inputBox(nameInput), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
});

/** Gives the weapon a name of the player's own. */
export class LegendWeaponRenamePop extends BasePopFrame<PartsOf<typeof renameSkin>> {
  constructor() {
    super("LegendWeaponRenamePop", renameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.rename);
  }

  private rename(): void {
    const name = this.parts.nameInput.text.trim();
    if (!isWeaponName(name)) {
      showTip("legendweapon_name_bad");
      return;
    }
    App.platform.checkContent(NAME_SCENE, name, (retCode) => {
      if (this.disposed) return;
      if (retCode !== 0) {
        showTip("gameset_name_refused");
        return;
      }
      LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Rename, 1, 0, name);
      this.dispose();
    });
  }
}
