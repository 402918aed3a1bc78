/*
 * Lays out Athena's favour page: her figure between two columns of round buttons, then the skill
 * and talents, the progress bar, the gifts and the button that gives them. A layer for flying
 * gifts lies over all of it. Names, numbers and icons are empty here; AthenaFavorView fills them,
 * and also finds its buttons by the names in parts.
 */
import { column, group, list, type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { writtenNameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  bodyText,
  footer,
  glassPanel,
  page,
  primaryButton,
  progressBar,
  roundButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { athenaArt } from "../athenaArt";
import { AthenaFavorCostItem } from "./AthenaFavorCostItem";
import { TalentIcon } from "./TalentIcon";

const ROUND = { width: 64 } as const;

export const athenaFavorSkin = skin("AthenaFavorView", () => {
  const { root: stand, figure } = figureStand();
  const nameGrp = writtenNameGroup({ left: 76, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const chatTxt = bodyText({ textAlign: "center" });
  // Hidden at first; it is handed with its text to the speech helper when she speaks.
  const bubble = glassPanel({ right: 76, verticalCenter: -175, width: 190, visible: false }, chatTxt);

  // One name picks both the picture and the caption: "chat" leads to the key athena_btn_chat.
  const button = (name: string) => roundButton(athenaArt.button(name), `athena_btn_${name}`, ROUND);
  const favorBtn = button("favour");
  const gradeNum = pictureNumber({ horizontalCenter: 0, top: 16 });
  // The grade lies on the button, and the two are grouped so that they slide in together.
  const favourGroup = group(favorBtn, gradeNum);
  const experienceBtn = button("events");
  const hdBtn = button("chat");
  const weaponBtn = button("weapon");
  const attrBtn = button("attrs");
  const showBtn = button("show");
  const nameBtn = button("name");
  // Gifts fly in this layer. Its children take no touches, so they do not block the page under
  // them, and it stays out of the layout.
  const giftGroup = group({ touchChildren: false }).set({ includeInLayout: false });
  const stage = group(
    { flex: 1 },
    stand.set({ left: 0, right: 0, verticalCenter: 16 }),
    nameGrp,
    bubble,
    column({ left: 0, top: 0, gap: spacing.sm }, favourGroup, experienceBtn, hdBtn, weaponBtn),
    column({ right: 0, top: 0, gap: spacing.sm }, attrBtn, nameBtn, showBtn),
    power,
  );

  const skillGroup = new TalentIcon();
  // Their order must match TALENTS, since the view pairs the two by index.
  const [tfBtn1, tfBtn2, tfBtn3] = [new TalentIcon(), new TalentIcon(), new TalentIcon()];
  const talents = row({ gap: spacing.lg, justify: "center" }, skillGroup, tfBtn1, tfBtn2, tfBtn3);
  const proBar = progressBar({ width: 420 });
  // One gift stays selected, so that the give button has something to give.
  const giftList = list({ renderer: AthenaFavorCostItem, horizontal: true, gap: spacing.lg, requireSelection: true });
  // Shares the footer with the stamp for the highest grade; the view shows one or the other.
  const giveBtn = primaryButton("public272");
  const maxImg = stamp("public014");
  return {
    root: group(
      { left: 0, right: 0, top: 0, bottom: 0 },
      page({ gap: spacing.sm }, stage, talents, proBar, row({ justify: "center" }, giftList), footer(giveBtn, maxImg)),
      giftGroup,
    ),
    parts: {
      figure,
      nameGrp,
      power,
      bubble,
      chatTxt,
      favourGroup,
      favorBtn,
      gradeNum,
      experienceBtn,
      hdBtn,
      weaponBtn,
      attrBtn,
      showBtn,
      nameBtn,
      skillGroup,
      tfBtn1,
      tfBtn2,
      tfBtn3,
      proBar,
      giftList,
      giveBtn,
      maxImg,
      giftGroup,
    },
  };
});

export type AthenaFavorParts = PartsOf<typeof athenaFavorSkin>;
