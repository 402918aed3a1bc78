import { Language } from "@/core/text/Language";
import { Label } from "@/engine";
import { textStyles } from "@/widgets/theme";

/** How many monsters of the wave are left. */
export class DfMonsterCountView extends Label {
  constructor() {
    super();
    this.set(textStyles.outlined);
  }

  updateValue(left: number, total: number): void {
    this.richText = Language.getString("athenadf_18", left, total);
  }
}
