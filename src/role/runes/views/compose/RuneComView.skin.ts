/*
 * Lays out the compose page: the seats on a circle, the attribute panel beneath, and the footer
 * with the buttons. Several parts share a place and are not meant to be seen together;
 * RuneComView.setResultMode switches between those of the choice and those of the result.
 */
import { CENTER, column, group, image, list, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, heading, hint, insetPanel, page, primaryButton, spacing, valueText } from "@/widgets/theme";
import { RuneGoods } from "../../protocol";
import { runePicture } from "../../runeArt";
import { ComposeSeat } from "./ComposeSeat";
import { RuneAttributItem } from "./RuneAttributItem";

export const runeComSkin = skin("RuneComView", () => {
  // Offsets count from the middle of the group: the product sits above the centre, and the two
  // runes that go in sit below it, 140 to either side.
  const product = new ComposeSeat("rune_product", runePicture("add")).set({ horizontalCenter: 0, verticalCenter: -74 });
  const first = new ComposeSeat("rune_first").set({ horizontalCenter: -140, verticalCenter: 70 });
  const second = new ComposeSeat("rune_second").set({ horizontalCenter: 140, verticalCenter: 70 });
  // Stands between the two lower seats, which are hidden by the time the power is shown.
  const power = centredPower({ horizontalCenter: 0, verticalCenter: 60 });
  const circle = image({ ...CENTER, source: runePicture("circle"), width: 310, height: 310, alpha: 0.5 });
  const headings = row({ justify: "between" }, heading("store029"), heading("rune084"));
  const attrList = list({ renderer: RuneAttributItem });
  // Takes the panel's space while there are no attributes to list.
  const descTxt = caption("rune083", { textAlign: "center", verticalAlign: "middle", flex: 1 });
  const costTxt = valueText();
  const composeBtn = primaryButton("store012");
  // The price and the compose button form one group so that they can be hidden together when
  // confirmBtn takes over the footer.
  const composeGroup = column(
    { gap: spacing.xs, align: "center" },
    row({ gap: 6 }, smallIcon({ goodsTid: RuneGoods.seal, isJump: true }), costTxt),
    composeBtn,
  );
  const confirmBtn = primaryButton("7");
  const root = page(
    { gap: spacing.sm },
    group({ flex: 1 }, circle, product, first, second, power),
    insetPanel({ height: 222 }, headings, descTxt, attrList),
    hint("rune091", { textAlign: "center" }),
    footer({ height: 100 }, composeGroup, confirmBtn),
  );
  return {
    root,
    parts: {
      product,
      first,
      second,
      power,
      headings,
      attrList,
      descTxt,
      costTxt,
      composeGroup,
      composeBtn,
      confirmBtn,
    },
  };
});
