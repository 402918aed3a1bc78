/*
 * Frames the privilege cards as a single tab, with a red dot that follows card and goods updates.
 * An opening position is no tab key here, so it goes on as a parameter for the page.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { PrivilegeCardView } from "./PrivilegeCardView";

const CARDS = "cards";

/** Opens on a card by its position, from 0 on, or else on the one that has something for the player. */
export class PrivilegeCardFrame extends TabFrame {
  constructor() {
    super(UIConst.PRIVILEGE_CARD, [
      {
        key: CARDS,
        name: "btn_1",
        label: "pc_tab",
        title: "privilegecard_json.pc_title_png",
        background: sceneryName("privilege_cards"),
        page: () => new PrivilegeCardView(),
        redDot: {
          check: () => RedPointUtils.checkPrivilegeEnterRed(),
          events: [GEvent.PRIVILEGE_CARD_UPDATE, GEvent.GOODS_UPDATE],
        },
      },
    ]);
  }

  /**
   * Position 0 is the first card, so the test is against `undefined`: a plain truth test would
   * lose it and fall back to the automatic choice.
   */
  protected override turnTo(position?: TabKey): void {
    if (position === undefined) super.turnTo();
    else super.turnTo(CARDS, position);
  }
}
