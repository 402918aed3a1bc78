import { IconManager } from "@/core/resources/IconManager";
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import type { FunnyVo } from "../model/FunnyVo";

/** The tab of an activity. */
export class FunnyTopBtn extends IconTabButton {
  constructor({ backicon, type, describe }: FunnyVo) {
    super(describe, (selected) =>
      selected
        ? IconManager.getFunnyIconByType(backicon || type)
        : IconManager.getFunnyUnSelIconByType(backicon || type),
    );
  }
}
