/*
 * Turns one suit recipe into rows, goods and pictures, all written into the `RowBook` that the
 * caller passes in. First come the suit's attributes, its rows, one for each step, and its
 * picture; then, card by card, a row, a good and the card's pictures. Numbers tie these together:
 * the suit's number leads to the son types of its cards, and those lead to the goods. Nothing is
 * returned, so the caller finds the results in the book.
 */
import { AnecdotePicture, BIG_CARD } from "@/collection/anecdote/anecdoteArt";
import { AnecdoteMaster, AnecdoteTab, anecdoteJump } from "@/collection/anecdote/protocol";
import { BagType } from "@/core/goods/BagType";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { basicAttrs, itemOf, type RowBook } from "../../advance/shared/RowBook";
import { shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { glints, luckyCloud, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { card as cardPicture } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { skillIcon } from "../../art/recipes/skillIcon";
import { circle } from "../../art/svg";
import { type SuitHome, type SuitRecipe, TALENTS } from "./tales";

/**
 * Equals the star that the last of the `TALENTS` asks for; a lower top would put that talent out
 * of reach.
 */
const TOP_STAR = 5;
/**
 * Suit 3 numbers its cards from 31. An eleventh card would take 41, which is the first card of
 * suit 4.
 */
const CARDS_PER_SUIT = 10;
/** The quality from which on a card is rare. */
export const RARE_FROM = 6;
/** By how much the last step of a suit of relics strengthens all relics, in per mille by quality. */
const RELIC_BONUS: Record<number, number> = { 4: 30, 5: 50, 6: 80, 7: 120 };
const SUIT_PICTURE = 64;

const homeAt = (tab: number): SuitHome => ({
  page: "异闻",
  jump: anecdoteJump(tab),
  source: "关卡掉落",
  sourceJump: SourceJump.Road,
});

const art = IconManager.getShanhaiIcon;

/** A card's subject on a cloud, in the light of its suit, for the stage of its pop-up. */
function apparition(title: string, subject: Subject, tone: Tone): Picture {
  const { width, height } = BIG_CARD;
  const { light, base, dark } = shades(tone);
  const [x, y] = [width / 2, height * 0.46];
  return picture(width, height, () => [
    circle(x, y, width * 0.5, { fill: halo(base, 0.85) }),
    rays(x, y, width * 0.48, light, 20),
    glow(light, 10, emblem(subject, x, y, width * 0.62, tone)),
    luckyCloud(x, height * 0.84, width * 0.7, light, dark),
    glints(width, height, 14, light, title),
  ]);
}

/** The rows, goods and pictures of a suit. Its number is its son type, and leads those of its cards. */
export function addSuit(book: RowBook, suit: SuitRecipe, number: number): void {
  const { master, page, name, quality, tone, cards } = suit;
  const isRelic = master === AnecdoteMaster.RelicSuit;
  // A relic suit links to the Relics tab instead of its `page`, unless the recipe brings a home of
  // its own.
  const home = suit.home ?? homeAt(isRelic ? AnecdoteTab.Relics : page);
  const cardMaster = isRelic ? AnecdoteMaster.RelicCard : AnecdoteMaster.Card;
  const suitId = { masType: master, sonType: number };
  // Gives 12, 27, 48 and 75 for qualities 4 to 7. A card is worth this once, and each step of the
  // suit adds it again, so three cards of quality 4 make steps of 12, 24 and 36.
  const worth = 3 * (quality - 2) ** 2;
  const sons = cards.map((_, place) => number * CARDS_PER_SUIT + place + 1);
  const attrid = book.addAttrs(
    suitId,
    cards.map((_, step) => basicAttrs(worth * (step + 1))),
  );
  // The rows of all steps share one `attrid`, which covers the whole list of attributes; the step
  // number passed last tells the rows apart.
  for (const step of cards.keys()) {
    // On the last step of a relic suit the bonus text replaces the tale, because its spread comes
    // after `desc`. At quality 7 the 120 per mille is written as `atk,120` in the row and as 12%
    // in the text.
    const isLast = step === cards.length - 1;
    const bonus = RELIC_BONUS[quality] ?? 0;
    book.addRow(
      {
        ...suitId,
        name,
        icon: number,
        qua: quality,
        maxgrade: cards.length,
        sort: number,
        p4: page,
        p5: sons.join(),
        p6: step + 1,
        attrid,
        desc: suit.tale,
        hide: Number(suit.isSecret ?? false),
        ...(isRelic && isLast ? { p7: `atk,${bonus}`, desc: `全部圣物攻击+${bonus / 10}%` } : {}),
      },
      step + 1,
    );
  }
  book.files[art(number, AnecdotePicture.Suit)] = skillIcon(suit.art, tone, SUIT_PICTURE);

  for (const [place, { name: title, art: subject, tale, gift }] of cards.entries()) {
    const id = { masType: cardMaster, sonType: sons[place] ?? 0 };
    const tid = itemOf(id.masType, id.sonType);
    // Quality 4 learns nothing, 5 learns one talent and 7 learns three. Below 4 the end would be
    // negative and `slice` would count it from the back, so 4 is the lowest quality that works
    // here. A card of quality 5 with a gift stops at 2 stars, where its one talent is learnt.
    const learnt = TALENTS.slice(0, quality - 4);
    // A gift doesn't grow: past the last talent, further stars would be worth nothing.
    const maxgrade = gift ? (learnt.at(-1)?.star ?? 1) : TOP_STAR;
    book.addRow({
      ...id,
      name: title,
      icon: id.sonType,
      qua: quality,
      sort: place,
      maxgrade,
      cost: isRelic ? `${tid},1` : String(tid),
      p1: suitId.sonType,
      p5: learnt.map((_, talent) => `${talent + 1},${talent + 1}`).join("|"),
      desc: tale,
      attrid2: book.addAttrs(id, [basicAttrs(worth)]),
      attrext: gift && book.addAttrs(id, [gift], 1),
    });
    // This good has the same `tid` as the cost in the card's row, so the two must change together.
    // Without a `sourceJump` its `jumpid` stays undefined.
    const food = {
      tid,
      name: title,
      qua: quality,
      desc: `${tale}\n收集后可在「${home.page}」中激活，重复获得可提升星级。`,
      nbtype: BagType.Cards,
      masttype: id.masType,
      sontype: id.sonType,
      jumpid: home.sourceJump?.toString(),
      fucjumpid: home.jump,
      outsrc: home.source,
      art: goodsIcon(subject, tone, { precious: quality >= RARE_FROM }),
    };
    book.addFood({ ...id, maxgrade }, food);
    book.files[art(id.sonType, AnecdotePicture.Card)] = cardPicture(subject, tone);
    book.files[art(id.sonType, AnecdotePicture.BigCard)] = apparition(title, subject, tone);
    book.files[art(id.sonType, AnecdotePicture.Name)] = lettering(title, { size: 28, upright: true });
  }
}
