/*
 * Fills one `RowBook` with the talents, suits and backdrops of the anecdotes, then adds the
 * button, unlock rule, drops, texts and scenery around it. The order counts: the loops must run
 * before the drops are listed from `book.goods` and before the export takes `book.content`, or
 * suits would be missing from the drops. Talents and suits are numbered by their position in the
 * lists of `tales`.
 */
import { AnecdoteEffect, AnecdotePicture, PLAIN_TALENT, STAGE } from "@/collection/anecdote/anecdoteArt";
import {
  ANECDOTE_JUMP,
  ANECDOTE_SWITCH,
  AnecdoteMaster,
  AnecdotePage,
  AnecdoteTab,
  anecdoteJump,
} from "@/collection/anecdote/protocol";
import { IconManager } from "@/core/resources/IconManager";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { RowBook } from "../../advance/shared/RowBook";
import { backdrop } from "../../art/recipes/backdrop";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { ATTRIBUTE_NAMES } from "../../core/attributes";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { type ButtonArt, barButtons } from "../../mainui/barButtons";
import { livelyButton } from "../../mainui/livelyButton";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { addSuit, RARE_FROM } from "./addSuit";
import { QUALITY_MOODS, SUITS, TALENTS } from "./tales";

/**
 * Sets both when the anecdotes open and the first level at which their cards drop, so the two move
 * together.
 */
const CHAPTER = 44;
/** Of each kill, in per mille. */
const DROPS = { common: 8, rare: 3 } as const;

const book = new RowBook();
const art = IconManager.getShanhaiIcon;

for (const [index, { name, art: subject, tone, attr, value, star }] of TALENTS.entries()) {
  // Talents count from 1, and `addSuit` writes the same numbers into the card rows. Reordering
  // `TALENTS` therefore changes what each number means in both places.
  const id = { masType: AnecdoteMaster.Talent, sonType: index + 1 };
  const skill = PLAIN_TALENT + index;
  book.skills.push({ id: skill, icon: skill, name, mtype: 0 });
  // One picture is stored under two names, since the anecdotes and the general skill icons each
  // have a path of their own.
  const sign = skillIcon(subject, tone);
  book.files[art(skill, AnecdotePicture.Skill)] = sign;
  book.files[IconManager.getSkillIconByIcon(skill)] = sign;
  book.addRow({
    ...id,
    name,
    maxgrade: 1,
    skillid: skill,
    p5: star,
    desc: `${ATTRIBUTE_NAMES[attr]}提升${value}点`,
    attrid: book.addAttrs(id, [{ [attr]: value }]),
  });
}

// The position becomes the suit's number. A suit inserted in the middle renumbers all that follow
// and their cards, while one added at the end leaves the existing numbers alone.
for (const [index, suit] of SUITS.entries()) addSuit(book, suit, index + 1);
for (const [quality, mood] of Object.entries(QUALITY_MOODS)) {
  book.files[art(quality, AnecdotePicture.Backdrop)] = backdrop(mood, { ...STAGE, pagoda: false, dim: 0.2 });
}

const functions = defineFunctions([{ id: ANECDOTE_SWITCH, name: "异闻", opens: atChapter(CHAPTER) }]);
/**
 * Shared by the bar button and both of its animations, so that they show the same picture.
 */
const BUTTON: ButtonArt = ["gourd", "异闻", "violet"];
const button = barButtons("chat", { anecdote: { art: BUTTON, index: 22 } });
const anecdoteTabs = Object.values(AnecdoteTab).map(anecdoteJump);
const fromLevel = CHAPTER * LEVELS_PER_CHAPTER;
/**
 * `>=` binds tighter than `===`. Quality 5 gives false, which matches `isRare` being false, so the
 * good is common; quality 6 is rare. A good is thus in exactly one of the two lists.
 */
const itemsWhere = (isRare: boolean) =>
  book.goods.filter(({ qua }) => qua >= RARE_FROM === isRare).map(({ tid }) => tid);
/**
 * The rows are numbered by master types, but the goods are split by quality alone: a relic of
 * quality 4 drops with the common ones, and an ordinary card of quality 7 with the rare ones.
 */
const drops: DropTemp[] = [
  { id: AnecdoteMaster.Card, chance: DROPS.common, goods: itemsWhere(false), fromLevel },
  { id: AnecdoteMaster.RelicCard, chance: DROPS.rare, goods: itemsWhere(true), fromLevel },
];

export default defineContent(functions, book.content, button, {
  texts: {
    anecdote09: "已收集 {}/{}",
    anecdote11: "星级提升",
    anecdote12: "升星进度提升",
    anecdote_book: "圣物图谱",
    anecdote_suit_steps: "收集加成",
    anecdote_next_talent: "{}星领悟「{}」",
    [`anecdote_tab_${AnecdotePage.Mountains}`]: "山海",
    [`anecdote_tab_${AnecdotePage.Tales}`]: "奇谈",
    [`anecdote_tab_${AnecdotePage.Beasts}`]: "异兽",
    anecdote_tab_relics: "时光圣物",
    shikgamiTal_3: "「{}」达到{}星（<font color={}>{}/{}</font>）",
    show_type_247: "异闻",
    show_type_414: "时光圣物",
  },
  tables: {
    droptemp: rowsBy("id", drops),
  },
  images: pageScenery({
    anecdote1: ["forest", 0.55, "library"],
    anecdote2: ["night", 0.5],
    anecdote12: ["inferno", 0.6],
    relics: ["mystic", 0.55, "hall"],
  }),
  animations: effectSheets({
    [AnecdoteEffect.calm]: livelyButton(BUTTON),
    [AnecdoteEffect.stirred]: livelyButton(BUTTON, true),
  }),
  json: { output: Object.fromEntries([ANECDOTE_JUMP, ...anecdoteTabs].map((jump) => [jump, "异闻"])) },
});
