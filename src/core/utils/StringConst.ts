export const Sex = { BOY: 1, GIRL: 2 } as const;

const words = (list: string): readonly string[] => list.split(" ");

/** What random role names are made of. */
export const StringConst = {
  NAME_FRONT: words(
    "慕容 上官 南宫 司徒 欧阳 东方 独孤 令狐 西门 夏侯 百里 轩辕 纳兰 端木 皇甫 公孙 云 叶 萧 楚 林 苏 沈 顾 陆 秦 洛 白 江 宁 温 柳",
  ),
  NAME_BOY: words(
    "长风 无忌 惊鸿 逸尘 凌霄 子墨 云帆 天行 星河 望舒 承影 景行 少卿 千山 问天 青锋 寒川 明轩 怀瑾 远舟 破军 听涛 玄夜 浩然",
  ),
  NAME_GIRL: words(
    "若雪 清歌 语嫣 灵犀 紫烟 芷兰 月瑶 婉儿 听雨 梦璃 青黛 流萤 映荷 初晴 含烟 念卿 落霞 雪见 云裳 采薇 如霜 锦瑟 小满 晚棠",
  ),
};
