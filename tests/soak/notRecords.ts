/**
 * What `App` holds that a fresh login need not bring back, by path; "*" is any one key. All else is compared, so a new
 * model is checked without a word here.
 */
export const NOT_RECORDS = [
  // Services.
  "socket stage ui layer aqueue sound config clock enterFrame performace common.lastTimeSync",
  "iconCache imageIcon uiEffFactory msgtip bitmapNum",
  // The map and the fight.
  "scene camera battlelog result skillai skgmSkillai treaSkillAi psq skgmfollow campaign.curBossId",
  "player.playerBattleData player.playerBattleVo shikigami.chatPops story guide",
  // What screens remember.
  "forg.isOneKey refin.Index refin.posNum goods.playTweenArr goods.smeltAnalyList",
  "rune.resolveArr equip.godSuitGradeDict equip.curTypeArr equip.curPage rune.selectedRunes rune.selectedGoods",
  "soul.hhCurSelectDir tool.upcapIndex goods.showResolve goods.autoPopResolve world.isOfflineJump",
  "rune.fRuneInfo rune.composeRuneAttrs rune.itemId triggevt.curEventTemp triggevt.isRight triggevt.mapEventId",
  // Asked for when a screen opens.
  "world.rankList gm.GmInfo common.bulletinInfo gd.gloryDeedInfo share.progTime share.rebateTime",
  "raid.offliner.gp raid.offliner.gold raid.offliner.faiCount raid.offliner.aura raid.offliner.eq",
  // The time online as of the last push, from which the client counts on.
  "funny.dcbannerOnlineTime funny.allList.*.bagList.*.haveFinish funny.allList.*.bagList.*.p1",
  // A login brings only the current main task, which is `task.taskVo`.
  "task.types.1",
  // Held against the server's own.
  "goods.store",
].flatMap((paths) => paths.split(" "));
