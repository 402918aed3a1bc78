import { Sex, StringConst } from "@/core/utils/StringConst";

const words = (list: string): readonly string[] => list.split(" ");

/** None of these is offered to a new player, who would else meet namesakes. */
export const GIVEN_NAMES: Readonly<Record<number, readonly string[]>> = {
  [Sex.BOY]: words(
    "长风 无忌 惊鸿 逸尘 凌霄 子墨 云帆 天行 星河 望舒 承影 景行 少卿 千山 问天 青锋 寒川 明轩 怀瑾 远舟 破军 听涛 玄夜 浩然",
  ),
  [Sex.GIRL]: words(
    "若雪 清歌 语嫣 灵犀 紫烟 芷兰 月瑶 婉儿 听雨 梦璃 青黛 流萤 映荷 初晴 含烟 念卿 落霞 雪见 云裳 采薇 如霜 锦瑟 小满 晚棠",
  ),
};

/** So far apart stand the families of neighbours, who keep company. */
const FAMILIES_APART = 5;

export const residentSex = (index: number): number => (index % 2 === 0 ? Sex.GIRL : Sex.BOY);

/** Steps through all combinations of family and given names before one comes back. */
export function residentName(index: number): string {
  const sex = residentSex(index);
  const front = StringConst.NAME_FRONT;
  const given = GIVEN_NAMES[sex] ?? [];
  const pair = Math.floor(index / 2);
  const family = pair * 7 + (sex === Sex.BOY ? FAMILIES_APART : 0);
  return `${front[family % front.length]}${given[(pair + Math.floor(pair / given.length)) % given.length]}`;
}
