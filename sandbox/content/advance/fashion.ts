/*
 * Builds the card system of the costumes, from the ordinary ones through those of the suits to the
 * one of the new year. An outfit is described once by its colours and headdress, then drawn twice
 * for the card, on a boy and on a girl, and once more as the clothes of the figure. The suits'
 * costumes come from a list of their own with their looks attached, so they are added separately
 * to the cards and to the sheets.
 */
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { FASHION_STORY, FashionJump } from "@/advance/fashion/protocol";
import { AlbumType } from "@/collection/album/albumRows";
import { Sex } from "@/core/utils/StringConst";
import { NewYearTab } from "@/draw/newYear/protocol";
import { NEW_YEAR_JUMP } from "@/draw/newYear/rules";
import type { Tone } from "../art/color";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { talk } from "../guide/story/script";
import type { Outfit } from "../world/doll/Outfit";
import { dollCard } from "../world/doll/pictures";
import { clothes } from "../world/doll/recipes";
import { joinSheets } from "../world/figureSheets";
import { CardStory } from "./cardStories";
import { boudoir } from "./looks/chambers";
import { CardKind, type Emblem } from "./shared/CardSystemRecipe";
import { cardSystemContent } from "./shared/cardSystemContent";
import { suitFashions } from "./suitFashions";

/**
 * Colours and headdress by model number. An entry may carry a hers part with colours that differ
 * for the girl, as 7401 does for robe and eyes. The optional plates and cape are simply left out
 * where a costume has none.
 */
const LOOKS = {
  7401: {
    robe: 0x8fd0c4,
    trim: 0xf4f8ee,
    sash: 0x2f7f78,
    hair: 0x2f3552,
    eyes: 0x3dba94,
    headdress: { shape: "straw", color: 0xe8cf94, accent: 0x7a5a34 },
    hers: { robe: 0xa6dcc0, eyes: 0x3dba94 },
  },
  7402: {
    robe: 0xf7a6c0,
    trim: 0xfff4f2,
    sash: 0xd8486e,
    hair: 0xf4f0f8,
    eyes: 0xd8486e,
    headdress: { shape: "fox", color: 0xfaf4fa, accent: 0xf59ab8 },
  },
  7403: {
    robe: 0x232a5c,
    trim: 0xb8d0ff,
    sash: 0x7f6cf0,
    hair: 0x9fb4ec,
    eyes: 0x7f6cf0,
    cape: 0x161b42,
    headdress: { shape: "moon", color: 0xf2f0ff, accent: 0x7fd0ff },
  },
  7404: {
    robe: 0xcc2a34,
    trim: 0xf6c95a,
    sash: 0x8c1830,
    hair: 0x2a1a24,
    eyes: 0xd8823c,
    plates: 0xf6c95a,
    cape: 0x9c1c2c,
    headdress: { shape: "phoenix", color: 0xf8cf5c, accent: 0xe8483a },
  },
  7411: {
    robe: 0xe0402c,
    trim: 0xfff6e4,
    sash: 0xf4b83c,
    hair: 0x3a2430,
    eyes: 0xc8502c,
    cape: 0xc02c2c,
    headdress: { shape: "lion", color: 0xe8442c, accent: 0xffc83c },
  },
} satisfies Record<string, Outfit>;

/** The son type of the costume that only the new year brings. It comes after those of the suits. */
export const NEW_YEAR_DRESS = 11;

/**
 * Gives both pictures of a card from one look and one tone. The result is spread into the card, so
 * the names art and hers must stay as the card expects them.
 */
const pictured = (look: Outfit, tone: Tone): { art: Emblem; hers: Emblem } => ({
  art: [dollCard(Sex.BOY, look), tone],
  hers: [dollCard(Sex.GIRL, look), tone],
});

/**
 * Son types follow the order of this list. The four ordinary costumes come first, then the suits,
 * then the lion, so NEW_YEAR_DRESS is 11 only while suitFashions holds six entries; a costume
 * added before the lion shifts it. The fox dress has to stay second, since its story pays out card
 * 2. For the suits the pictures are spread after the card and win over any art it already has.
 * Shares are in tenths of a percent: spelldmgup 90 is the +9% of its text, while hit 260 is flat.
 */
const content = cardSystemContent(fashionSystem, {
  name: "时装",
  art: ["hanfu", "pink"],
  mood: boudoir(),
  opens: atChapter(23),
  preview: "霓裳羽衣，惊艳仙门",
  gradeLink: FashionJump.grade,
  cardsLink: FashionJump.cards,
  food: { name: "云锦", art: ["rolled-cloth", "pink"] },
  passive: { name: "锦衣护体", art: ["hanfu", "pink"] },
  album: AlbumType.Attire,
  cards: [
    {
      name: "烟雨青衫",
      quality: 4,
      model: "7401",
      ...pictured(LOOKS[7401], "jade"),
      source: "首领掉落",
      special: ["烟雨蔽身，闪避+100", { dodge: 100 }],
      grows: { dodge: 20 },
    },
    {
      name: "桃夭狐裳",
      quality: 5,
      model: "7402",
      ...pictured(LOOKS[7402], "pink"),
      source: "首领掉落",
      special: ["灵狐庇佑，生命+4000", { hp: 4000 }],
      row: { p9: CardStory.FoxDress },
      grows: { hit: 30 },
    },
    {
      name: "星河夜羽",
      quality: 6,
      model: "7403",
      ...pictured(LOOKS[7403], "blue"),
      source: "首领掉落",
      special: ["星辉入体，命中+260", { hit: 260 }],
      grows: { crit: 40 },
    },
    {
      name: "鎏金凤冕",
      quality: 7,
      model: "7404",
      ...pictured(LOOKS[7404], "gold"),
      source: "首领掉落",
      special: ["凤仪天下，技能增伤+9%", { spelldmgup: 90 }],
      grows: { crit: 60 },
    },
    ...suitFashions.map(({ card, look, tone }) => ({ ...card, ...pictured(look, tone) })),
    {
      name: "瑞狮贺岁",
      quality: 8,
      model: "7411",
      ...pictured(LOOKS[7411], "red"),
      source: "新年庆典",
      foundAt: String(NEW_YEAR_JUMP + NewYearTab.Draw),
      special: ["瑞狮开运，生命+12000", { hp: 12_000 }],
      row: { p4: CardKind.Festive },
    },
  ],
});

/**
 * The clothes come from two sources, because the looks of the suits are not in LOOKS. A costume
 * added to either list gets its sheets here, but one written straight into the cards would have
 * none. The story is a single talk of three lines, stored under the id that the system's protocol
 * gives.
 */
export default defineContent(content, {
  json: {
    output: { [FashionJump.grade]: "时装进阶", [FashionJump.cards]: "时装幻化" },
    story_data: {
      [FASHION_STORY]: [
        talk(
          ["xiu", "你这身道袍都磨破啦，怎么见人呀？"],
          ["hero", "能打妖怪就好，衣裳要紧吗？"],
          ["xiu", "云锦织成的衣裳也能护体，快来挑一件！"],
        ),
      ],
    },
  },
  animations: joinSheets(
    ...Object.entries(LOOKS).map(([model, look]) => clothes(model, look)),
    ...suitFashions.map(({ card, look }) => clothes(card.model, look)),
  ),
});
