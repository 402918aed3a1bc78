/*
 * Lays out the page for founding a guild: two panels that set the normal and the premium kind side
 * by side, a row for the name, hints about SVIP and a button. The name row and the button exist
 * twice, once for each kind, and the view shows the pair that fits the choice. Prices come from
 * foundingTerms, the same source that is checked before founding.
 */
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { column, FILL, type Group, row, skin, spacer } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  bodyText,
  caption,
  heading,
  inputBox,
  insetPanel,
  page,
  panel,
  primaryButton,
  slotHighlight,
  smallButton,
  spacing,
  star,
  textInput,
  title,
  valueText,
} from "@/widgets/theme";
import { guildArms } from "../../model/guildArms";
import { FoundingKind } from "../../model/protocol";
import { foundingTerms, MOST_NAME_LENGTH } from "../../model/rules";

const ARMS = 150;

/**
 * All advantages of a kind stand in one text, parted by commas: "a,b,c" becomes three rows with a
 * star each. A comma within an advantage would therefore split it in two.
 */
function advantages(key: string): Group[] {
  const lines = Language.getString(key).split(",");
  return lines.map((text) => row({ gap: spacing.xs }, star(), caption({ text, flex: 1 })));
}

function price(kind: number): Group {
  const cost = foundingTerms(kind).price;
  // A kind that costs nothing shows a text in place of the currency icon and a 0.
  if (cost === 0) return row(valueText("family03"));
  return row(
    { gap: spacing.xs, justify: "center" },
    smallIcon({ goodsTid: Currency.point, touchEnabled: false }),
    valueText({ text: String(cost) }),
  );
}

export const familyCreateSkin = skin("FamilyCreateView", () => {
  const side = { flex: 1, minHeight: 190, touchThrough: false, gap: spacing.sm };
  // The spacer pushes the price to the bottom, so both prices stand level even if one kind lists
  // more advantages.
  const normalSide = panel(
    side,
    heading("family_found_normal"),
    ...advantages("familysele01"),
    spacer(),
    price(FoundingKind.Normal),
  );
  const superSide = panel(
    side,
    heading("family_found_super"),
    ...advantages("familysele02"),
    spacer(),
    price(FoundingKind.Premium),
  );
  // Each rim is added after the panel's content and fills the panel, so it can be shown or hidden
  // without moving anything.
  const normalRim = normalSide.addChild(slotHighlight(FILL));
  const superRim = superSide.addChild(slotHighlight(FILL));
  const randomTxt = title({ flex: 1, textAlign: "center" });
  const randomBtn = smallButton("family_draw_name");
  // As high as nameGroup, so that swapping the two does not shift the rest of the page.
  const randomGroup = row({ gap: spacing.md, height: 52 }, randomTxt, randomBtn);
  // The limit applies while typing; mayFound tests the length again before anything is sent.
  const nameInput = textInput("family01", { maxChars: MOST_NAME_LENGTH });
  const nameGroup = row({ height: 52 }, inputBox(nameInput, { flex: 1 }));
  const vipTxt = bodyText({ textAlign: "center" });
  const chargeTxt = bodyText({ richText: Language.getString("familySele07"), textAlign: "center" });
  const createBtn = primaryButton("family_found");
  const createSuperBtn = primaryButton("family_found");
  const root = page(
    { gap: spacing.lg },
    row({ justify: "center" }, guildArms(ARMS).arms),
    row({ gap: spacing.md, align: "stretch" }, normalSide, superSide),
    insetPanel(randomGroup, nameGroup),
    column({ gap: spacing.xs, minHeight: 50 }, vipTxt, chargeTxt),
    row({ justify: "center" }, createBtn, createSuperBtn),
  );
  return {
    root,
    parts: {
      normalSide,
      superSide,
      normalRim,
      superRim,
      randomGroup,
      randomTxt,
      randomBtn,
      nameGroup,
      nameInput,
      vipTxt,
      chargeTxt,
      createBtn,
      createSuperBtn,
    },
  };
});
