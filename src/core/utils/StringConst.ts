/**
 * Supplies the sex codes and the word lists from which `StringUtil.randomPack` joins a front part
 * and a given name.
 */
export const Sex = { BOY: 1, GIRL: 2 } as const;

/**
 * Splits at every single space, so a doubled one would add an empty name.
 */
const words = (list: string): readonly string[] => list.split(" ");

/** What random role names are made of. */
export const StringConst = {
  NAME_FRONT: words(
    "慕容 上官 南宫 司徒 欧阳 东方 独孤 令狐 西门 夏侯 百里 轩辕 纳兰 端木 皇甫 公孙 云 叶 萧 楚 林 苏 沈 顾 陆 秦 洛 白 江 宁 温 柳",
  ),
  NAME_BOY: words(
    "书怀 清和 知远 北辰 松涛 鹤鸣 砚秋 怀安 既明 长卿 修竹 临川 行简 思齐 闻笛 归舟 乘月 守拙 沉舟 小楼 天佑 醉墨 剑秋 望山",
  ),
  NAME_GIRL: words(
    "晓月 朝露 青萝 怜星 素问 浅秋 星遥 照影 折桂 雨桐 冬青 忘忧 采桑 听荷 寒烟 小蛮 秋水 玉珠 静好 思无 听泉 如梦 春晓 灵韵",
  ),
};
