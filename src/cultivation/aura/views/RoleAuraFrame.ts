import { UIConst } from "@/core/ui/UIConst";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The hub of the aura and of what patrons have. */
export class RoleAuraFrame extends TabFrame {
  constructor() {
    super(UIConst.ROLE_AURA);
  }
}
