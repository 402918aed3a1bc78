/*
 * Asks for a name and passes it through two checks, first the caller's `isName`, then the host's.
 * Only a name that passes both reaches `rename`, after which the pop-up closes; a refusal leaves
 * it open for another try.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, inputBox, primaryButton, textInput } from "@/widgets/theme";

/** The scene of the host's check for names. */
const NAME_SCENE = 1;

export interface Naming {
  /**
   * Serves as the heading and as the wording of the button.
   */
  title: string;
  hint: string;
  maxChars: number;
  isName(text: string): boolean;
  rename(name: string): void;
}

function popSkin(id: string, { title, hint, maxChars }: Naming) {
  return skin(id, () => {
    const nameInput = textInput(hint, { maxChars });
    const okBtn = primaryButton(title);
    const frameGroup = popGroup(title, inputBox(nameInput), footer(okBtn));
    return { root: frameGroup, parts: { frameGroup, nameInput, okBtn } };
  });
}

/** Gives something a name of the player's own, once the host has found it clean. */
export class NamePop extends BasePopFrame<PartsOf<ReturnType<typeof popSkin>>> {
  constructor(
    id: string,
    private readonly naming: Naming,
  ) {
    // Uses the parameter, since `this.naming` cannot be read before `super` returns.
    super(id, popSkin(id, naming));
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.submit);
  }

  private submit(): void {
    // Trimmed once, so both checks and `rename` see the same text.
    const name = this.parts.nameInput.text.trim();
    if (!this.naming.isName(name)) {
      showTip("legendweapon_name_bad");
      return;
    }
    App.platform.checkContent(NAME_SCENE, name, (retCode) => {
      // The answer may come after the player has closed the pop-up; then nothing is renamed and no
      // tip appears.
      if (this.disposed) return;
      if (retCode !== 0) {
        showTip("gameset_name_refused");
        return;
      }
      this.naming.rename(name);
      this.dispose();
    });
  }
}
