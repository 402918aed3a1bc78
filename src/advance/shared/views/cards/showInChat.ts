import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import type { CardManager } from "../../CardManager";
import { itemShowSlot } from "../../slots";

const SHOW_INTERVAL_SECONDS = 120;

/** Posts a card to the chat once the player has confirmed, at most every two minutes. */
export function showInChat(cards: CardManager, { masType, sonType }: UpgradeTemp): void {
  const { tool, clock } = App;
  if (clock.serverSecond - tool.showTime <= SHOW_INTERVAL_SECONDS) {
    showTip("platform7");
    return;
  }
  const star = cards.getStarGrade(sonType);
  const card = { mt: masType, st: sonType, cap: cards.getStarCap(sonType), star, gr: star, jt: 0, sw: 0 };
  const totals = { p1: tool.getTotalCapByMasType(masType), p2: tool.getActiveNumByMasType(masType), p3: 0, p4: 0 };
  Alert.show(Language.getString("chat134"), {
    confirm() {
      itemShowSlot.get()?.({ ...card, ...totals });
      tool.showTime = clock.serverSecond;
    },
  });
}
