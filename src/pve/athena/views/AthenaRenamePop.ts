import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, inputBox, primaryButton, textInput } from "@/widgets/theme";
import { AthenaMsgProxy } from "../AthenaMsgProxy";
import { MOST_NAME_LENGTH } from "../protocol";
import { isGoddessName } from "../rules";

/** The scene of the host's check for names. */
const NAME_SCENE = 1;

const renameSkin = skin("AthenaRenamePop", () => {
  const nameInput = textInput("athena_name_hint", { maxChars: MOST_NAME_LENGTH });
  const okBtn = primaryButton("athena_btn_name");
  const frameGroup = popGroup("athena_btn_name", inputBox(nameInput), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
});

/** Gives Athena a name of the player's own. */
export class AthenaRenamePop extends BasePopFrame<PartsOf<typeof renameSkin>> {
  constructor() {
    super("AthenaRenamePop", renameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.rename);
  }

  private rename(): void {
    const name = this.parts.nameInput.text.trim();
    if (!isGoddessName(name)) {
      showTip("legendweapon_name_bad");
      return;
    }
    App.platform.checkContent(NAME_SCENE, name, (retCode) => {
      if (this.disposed) return;
      if (retCode !== 0) {
        showTip("gameset_name_refused");
        return;
      }
      AthenaMsgProxy.rename(name);
      this.dispose();
    });
  }
}
