/*
 * Words the lines that show a piece or announce an activation. getShowItemString picks by the
 * record's jt from a table of functions, then from a set of fixed texts, and otherwise describes a
 * piece of equipment or growth. getUpgActiveLang finds the piece's first grade and the goods that
 * stand for it, or turns to getAppendLang for a title. lineText searches the results for tokens,
 * which is why names from the record have their brackets replaced here.
 */
import { godwareOf } from "@/advance/shared/rules/godwareOf";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language, type TextArgument } from "@/core/text/Language";
import { GMath } from "@/core/utils/GMath";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { escapeMarkup } from "@/engine";
import { FairyTrack } from "@/fairy/finding/protocol";
import type { ChatItem } from "../ChatVO";
import { colorsOf, shortName } from "./goodsWords";

const LIFE_GRADES = 193;
const GREETINGS = 3;

/**
 * Grade 1 stands for the piece as a whole; a missing type counts as 0.
 */
const first = (masType = 0, sonType = 0): UpgradeTemp | undefined =>
  UpgradeTempCate.getTempByParams(masType, sonType, 1);
/**
 * Reads the leading number of a configured list and stops at the first character that is no digit:
 * "501,2" gives 501. Missing or unreadable input gives 0.
 */
const firstNumber = (list: string | number | undefined): number => Number.parseInt(String(list ?? 0), 10) || 0;
const named = (key: string, ...args: TextArgument[]): string => Language.getString(key, ...args);

/** What a player has called or written something, whose brackets are no tokens of the line. */
const written = (text: string): string => escapeMarkup(text).replaceAll("[", "&lbrack;");

/**
 * The name arrives already passed through written, so these functions must not escape it again.
 * Other texts from the record they escape themselves.
 */
type Show = (item: ChatItem, name: string) => string;

const titleName = ({ tid = 0 }: ChatItem): string | undefined => TemplateManager.getAppellTempById(tid)?.name;

/** The kinds of show whose words depend on the record. Of the others most have a text of their number. */
const SHOWS: Readonly<Record<number, Show | undefined>> = {
  1: () => "",
  // The greeting is drawn at each call, so formatting the same record again may give other words.
  5: (_item, name) => named(`chatitem5_${GMath.randomInt(0, GREETINGS - 1)}`, name),
  8: ({ txt = "" }) => named("chatitem8", written(txt)),
  9: () => named("chat131"),
  // The value becomes part of the key: p2 of 2 reads "chatitem10_2", and a missing one reads
  // "chatitem10_0".
  10: ({ p2 = 0 }) => named(`chatitem10_${p2}`),
  11: ({ bt }) => named(bt ? `chatitem11_${bt}` : "chatitem11"),
  14: ({ p2 = 0 }) => named("chatitem14", named(`fallf08_${p2}`)),
  18: ({ result = 0, opponame = "" }, name) => named(`friend38_${result}`, name, written(opponame)),
  20: (_item, name) => named("chatitem20", name),
  25(item) {
    // With an mt the record names a piece of growth, without one a title. If neither has a name,
    // the line stays empty.
    const piece = item.mt ? first(item.mt, item.st)?.name : titleName(item);
    return piece ? named("chat160", piece) : "";
  },
  26: (_item, name) => named("chat161", name),
  27: (_item, name) => named("chat162", name),
  28(item) {
    // Unlike kind 25, this one speaks of titles only, so a record with an mt gives an empty line.
    const piece = item.mt ? undefined : titleName(item);
    return piece ? named("chat160", piece) : "";
  },
};
/**
 * Kinds whose text is fixed and takes no values: 12 reads "chatitem12". A new kind missing both
 * here and in SHOWS is treated as a shown piece.
 */
const WORDED = new Set([2, 3, 4, 6, 7, 12, 13, 15, 16, 17, 21, 22, 23, 24]);

/** What the line says that shows something. */
export function getShowItemString(item: ChatItem): string {
  const { jt = 0, name = "" } = item;
  const show = SHOWS[jt];
  if (show) return show(item, written(name));
  return WORDED.has(jt) ? named(`chatitem${jt}`) : shownPiece(item);
}

/**
 * Describes a piece by its colours, name and gr. It gives an empty string when no row is found for
 * it.
 */
function shownPiece({ mt, st, life_grade, inhe = 0, name, gr = 0 }: ChatItem): string {
  const piece = first(mt, st);
  // A life grade swaps the piece's own row for one from the table of life grades, found by the
  // piece's sonType. The new row then supplies the quality and the fallback name.
  const row = piece && life_grade ? UpgradeTempCate.getTempByParams(LIFE_GRADES, piece.sonType, life_grade) : piece;
  if (!row) return "";
  // inhe raises the quality before the colours are chosen: a quality of 4 with an inhe of 1 takes
  // the colours of 5.
  const [color, stroke] = colorsOf(UpgradeTemplate.getQualityByTid(row.tid) + inhe);
  const words = [color, stroke, written(name || row.name || ""), gr] as const;
  // Most pieces have stars. What grows otherwise has a text of its own, as has the look of a god-ware.
  const kind = piece && godwareOf(piece) ? UpgradeType.Godware : mt;
  // A text for the kind is tried first, and chat39 serves when there is none. Both receive the
  // same four values in the same order.
  return Language.find(`chat39_${kind}`, ...words) ?? named("chat39", ...words);
}

/** What the line says that tells of an activation. */
export function getUpgActiveLang(item: ChatItem): string {
  const { mt, st, tid } = item;
  // A record with a tid but no mt is about a title, which has no upgrade row to look up.
  if (!mt && tid) return getAppendLang(item);
  const row = first(mt, st);
  const goods = TemplateManager.getGoodsTempsById(activatedGoods(item));
  if (!row || !goods) return "";
  const isFairy = mt === FairyTrack.Fairies;
  const quality = GoodsQuality.getQuaNameByQua(UpgradeTemplate.getQualityByTid(row.tid));
  // For fairies the key also carries the quality of the goods, as upg_, mt, an underscore and qua;
  // for others it ends with mt.
  const system = named(`upg_${isFairy ? `${mt}_${goods.qua}` : mt}`);
  // A fairy is called by the name of its row, other pieces by that of their goods.
  return announce(isFairy ? "chat164" : "chat138", goods, quality, system, isFairy ? (row.name ?? "") : goods.name);
}

/** The goods by whose name the line calls an activated piece. */
export function activatedGoods({ mt, st }: ChatItem): number {
  // Where no row is found the fields are all undefined, and firstNumber makes the result 0.
  const { masType, cost, cost2, p2, p3 }: Partial<UpgradeTemp> = first(mt, st) ?? {};
  // The column that holds the goods depends on the type: p3 for fairies, cost2 for the swords, p2
  // for legend weapons and cost for the rest.
  if (masType === FairyTrack.Fairies) return firstNumber(p3);
  if (masType === NINE_SWORDS) return firstNumber(cost2);
  return firstNumber(masType === LegendTrack.Weapon ? p2 : cost);
}

export function getAppendLang({ tid = 0 }: ChatItem): string {
  const title = TemplateManager.getAppellTempById(tid);
  // A title without p5, or whose goods are not found, yields an empty line.
  const goods = title?.p5 && TemplateManager.getGoodsTempsById(firstNumber(title.p5));
  if (!goods) return "";
  const quality = GoodsQuality.getQuaNameByQua(title.quality ?? 0);
  // The goods is called a title as well, which the line has said by then.
  return announce("chat163", goods, quality, named("upg_append"), title.name ?? goods.name);
}

/**
 * The colour is passed twice, before the quality's name and before the piece's name. It comes from
 * the goods, while the quality's name is the caller's and may rest on another row.
 */
function announce(key: string, { qua = 0 }: GoodsTemp, quality: string, system: string, name: string): string {
  const [color, stroke] = colorsOf(qua);
  return named(key, color, quality, system, color, stroke, shortName(name));
}
