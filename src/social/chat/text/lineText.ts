/*
 * Turns a chat record into the markup of one line. Typed text is only escaped; other lines start
 * from their text or from the words for their item, and then have their bracketed tokens replaced
 * from the record's fields. The TOKENS table holds one function per token, and these share helpers
 * that add colour, outline, size and links. The result is also stored on the record as textFormat,
 * which messageText reads.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { ChatType } from "../ChatType";
import { ACTIVATION, type ChatVO } from "../ChatVO";
import { colorsOf, shortName } from "./goodsWords";
import { getShowItemString, getUpgActiveLang } from "./showText";

export const LINE_SIZE = 16;
/**
 * Lower-case letters and the digits 1 to 9 between brackets. "[gid1]" matches, "[gid0]" and
 * "[Gid]" stay as they are, and an empty "[]" matches too and so vanishes.
 */
const TOKEN = /\[[a-z1-9]*\]/g;

/** What a line says, as markup. Nothing in a line that a player typed is obeyed. */
export function getFormatBulletinString(vo: ChatVO | undefined, size = LINE_SIZE): string {
  // A record with neither text nor item gives an empty line and keeps its textFormat untouched.
  if (!vo || !(vo.text || vo.item)) return "";
  // Typed lines skip the tokens altogether, so a player who types "[name]" sees just that.
  vo.textFormat = vo.typed ? escapeMarkup(vo.text) : fillTokens(baseText(vo), vo, size);
  return vo.textFormat;
}

/**
 * An item wins over the text. Its words still pass through fillTokens, so they may hold tokens of
 * their own.
 */
function baseText({ text, item }: ChatVO): string {
  if (!item) return text;
  return item.op === ACTIVATION ? getUpgActiveLang(item) : getShowItemString(item);
}

/** The tokens are those of the text itself, never of what has been put in for one. */
const fillTokens = (text: string, vo: ChatVO, size: number): string =>
  text.replace(TOKEN, (token) => getReplaceString(token, vo, size));

export function getReplaceString(token: string, vo: ChatVO | undefined, size = LINE_SIZE): string {
  // An unknown token, a missing record and a function that returns undefined all end as an empty
  // string, so no raw token reaches the reader.
  return (vo && TOKENS[token]?.(vo, size)) ?? "";
}

/**
 * Returning undefined means that there is nothing to put in the token's place.
 */
type Token = (vo: ChatVO, size: number) => string | undefined;

const TOKENS: Readonly<Record<string, Token | undefined>> = {
  "[name]": (vo, size) => person(linkOn(vo, "chat135", escapeMarkup(vo.name)), size),
  "[name1]": ({ name1 = "" }, size) => person(escapeMarkup(name1), size),
  "[gid]": goods,
  "[gid1]"(vo, size) {
    // The goods set the colour, and the name becomes a link on system lines only.
    const template = TemplateManager.getGoodsTempsById(vo.gid1 ?? 0);
    return template && coloured(template.qua, linkOn(vo, "chat137", template.name), size);
  },
  "[upid]"({ upid }, size) {
    const row: UpgradeTemp | undefined = UpgradeTempCate.getGradeTempByTId(upid);
    return row && coloured(UpgradeTemplate.getQualityByTid(upid), row.name ?? "", size);
  },
  "[apid]": ({ apid }, size) => title(apid, size),
  "[apid1]": ({ apid, apid1 }, size) => title(apid1 || apid, size),
  "[fname]": ({ fname, fquality }, size) => fname && coloured(fquality, escapeMarkup(fname), size),
  "[bname]": ({ bname, bqua }, size) => bname && coloured(bqua, escapeMarkup(bname), size),
  "[count]"({ count, gid }, size) {
    // The number itself is looked up nowhere; the goods in gid lend it their colour. Without a
    // count or goods the token is dropped.
    const template = TemplateManager.getGoodsTempsById(gid);
    return count && template ? coloured(template.qua, count, size) : "";
  },
  "[bqua]"({ gid }, size) {
    const template = TemplateManager.getGoodsTempsById(gid);
    return template && coloured(template.qua, GoodsQuality.getQuaNameByQua(template.qua ?? 0), size);
  },
  "[fmgrade]": ({ fmgrade = 0 }) => String(fmgrade),
};

/** System lines are the only ones whose names can be tapped. */
const linkOn = ({ op }: ChatVO, key: string, text: string): string =>
  op === ChatType.CHANNEL_1 ? Language.getString(key, text) : text;

/**
 * The name goes into the markup as it is, so callers must escape it first.
 */
const person = (name: string, size: number): string => Language.getString("chat1", size, name);

/**
 * The text is not escaped here. Names that come from the record, such as fname and bname, are
 * escaped by the callers.
 */
function coloured(quality = 0, text: string | number, size: number): string {
  const [color, stroke] = colorsOf(quality);
  return Language.getString("chat2", color, size, stroke, text);
}

function goods(vo: ChatVO, size: number): string | undefined {
  const template = TemplateManager.getGoodsTempsById(vo.gid);
  // Away from the system channel the goods keep their full name and get no link. On it, the name
  // is shortened and wrapped by chat136 before the colours are applied.
  if (!template || vo.op !== ChatType.CHANNEL_1) return template && coloured(template.qua, template.name, size);
  const [color, stroke] = colorsOf(template.qua);
  return Language.getString("chat150", color, size, stroke, Language.getString("chat136", shortName(template.name)));
}

function title(id: number, size: number): string | undefined {
  const template = TemplateManager.getAppellTempById(id);
  return template && coloured(template.quality, `${Language.getString("30")}${template.name ?? ""}`, size);
}
