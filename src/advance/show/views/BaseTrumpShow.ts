/*
 * Shows a card from a chat message in a popup, with its sender above it. The message names the
 * card by system and number, and the row found for them gives the title, name and figure. The
 * numbers come from the message itself, so they are the sender's and not those of the player who
 * looks. `preData` fills everything in one pass, through two steps for the sender and the card.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { ItemShow } from "@/advance/shared/slots";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, column, group, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { type HeadRecord, headView } from "@/widgets/names/BaseHeadView";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, heading, spacing } from "@/widgets/theme";
import { systemNameOf } from "../cardFacts";
import { nameCard } from "./nameCard";

/** A chat message that shows a card. */
export type CardMessage = HeadRecord & {
  /**
   * `mt` and `st` find the card's row, `cap` is its power, and `p1` and `p2` go into the lines on
   * the sender's totals.
   */
  name: string;
  item: Pick<ItemShow, "mt" | "st" | "cap" | "life_grade" | "inhe" | "p1" | "p2" | "p3" | "p4">;
};

const trumpShowSkin = skin("BaseTrumpShow", () => {
  const head = headView();
  const senderLab = heading();
  const [capLab, countLab] = [caption(), caption()];
  const namePlate = nameGroup({ left: 0, top: 36 });
  // The figure is added before the name plate and the power in the group below, so both stay
  // readable on top of it.
  const figure = cardFigure(CENTER);
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const skillDataGroup = row({ justify: "evenly" });
  const frameGroup = popGroup(
    undefined,
    row({ gap: spacing.md }, head, column({ flex: 1, gap: spacing.xs }, senderLab, capLab, countLab)),
    group({ height: 360 }, figure, namePlate, power),
    skillDataGroup,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, head, senderLab, capLab, countLab, namePlate, figure, power, skillDataGroup },
  };
});

/** A card that another player has shown in the chat. */
export class BaseTrumpShow extends BasePopFrame<PartsOf<typeof trumpShowSkin>> {
  /**
   * The id can be replaced by a subclass, while the skin stays the same.
   */
  constructor(id = "BaseTrumpShow") {
    super(id, trumpShowSkin);
  }

  override preData(message: CardMessage): void {
    const card = rowOf(message.item.mt, message.item.st);
    // Without a row for the card nothing is filled in, neither the title nor the sender.
    if (!card) return;
    this.title = systemNameOf(card);
    this.updateTopView(card, message);
    this.updateMainView(card, message.item.cap);
  }

  /** Hook: the lines on the power and the number of all the sender's cards. */
  protected totalsOf(_card: UpgradeTemp, { item }: CardMessage): [power: string, count: string] {
    // The system's number is part of both text keys: an `mt` of 149 asks for `trump_cap_149` and
    // `trump_149`. A system shown through this class needs both texts, or a subclass that builds
    // the lines in another way.
    return [Language.getString(`trump_cap_${item.mt}`, item.p1), Language.getString(`trump_${item.mt}`, item.p2)];
  }

  private updateTopView(card: UpgradeTemp, message: CardMessage): void {
    const { head, senderLab, capLab, countLab } = this.parts;
    const [power, count] = this.totalsOf(card, message);
    head.player = message;
    senderLab.text = message.name;
    capLab.text = power;
    countLab.text = count;
  }

  /**
   * `cap` is shown as it came and not worked out from the row, which knows nothing of the sender's
   * progress.
   */
  protected updateMainView(card: UpgradeTemp, cap: number): void {
    const { namePlate, figure, power } = this.parts;
    nameCard(namePlate, card);
    figure.showCard(card);
    power.update(cap);
  }
}
