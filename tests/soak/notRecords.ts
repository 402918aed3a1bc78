/**
 * What `App` holds that a fresh login need not bring back, by path; "*" is any one key. All else is compared, so a new
 * model is checked without a word here. A line each, so that features built side by side can both add theirs.
 */
export const NOT_RECORDS = [
  // Services.
  "socket stage ui layer aqueue sound config clock enterFrame performace common.lastTimeSync",
  "iconCache imageIcon uiEffFactory msgtip bitmapNum",
  // The map and the fight.
  "scene camera battlelog result skillai skgmSkillai treaSkillAi psq skgmfollow campaign.curBossId",
  "player.playerBattleData player.playerBattleVo story guide",
  "cp.cpPvpEnemyInfo cp.cpPvpDeathUids cp.cpPvpMapEndTime",
  // The same as `shikigami`.
  "companions",
  // What only those on the map of a guild's battle are told, and what a screen asks for.
  "familywar.battleInfo familywar.skillInfo familywar.strength familywar.rewardInfo.r sectwarchat",
  "family.figures family.familyNameList",
  "fd.recordInfo fd.enterkey fd.scene fd.reqDict",
  // What a draw holds back until it has been seen.
  "common.isSaveAwardList common.delayAwardList goods.unseen",
  // The seconds before a boss may be entered again.
  "campaign.campVoDic.*.entrytime",
  // What screens remember.
  "directBuy.ispushPackOpen directBuy.reqTimeDict directBuy.upgradeGiftDir directBuy.gPackageInfo.*.popped",
  "okp.isFirstLogin xx.isFirstEnter",
  "equip.godSuitGradeDict equip.curTypeArr equip.curPage",
  "ff.notPlaySel familyboss.invite_time familyboss.curBossType familyboss.foughtRound",
  "seenDots.lastCauses robotpop._indexs shikigami.talentLoginRed",
  "forg.isOneKey",
  "cp.needShowEff cp.isOpenCp",
  "friend.jumpChatUid friend.curChatUid friend.lastReqOnlineTime",
  // As the server last described the player, which only names and marks his lines.
  "friend.friendChatInfo.*.own",
  "chat.gate chat.openChatFrame chat.isTale",
  "frcharge.fcPopCount",
  "jewelbowl.isTicking nsg.isTeamViewTouch",
  "lottery.curLotteryType lottery.skipsShow lottery.selectedArr lottery.waiting lottery.lastResult",
  "treasury.lastDrawData",
  "luckyDraw.isLogin luckyDraw.drawData.drawn luckyDraw.drawData2.drawn",
  "goods.broughtAlong goods.playTweenArr goods.smeltAnalyList goods.showResolve goods.autoPopResolve",
  "refin.Index",
  "blf.places blf.jeers blf.result blf.reqChatType",
  "rank.rankType rank.selectBtn",
  "lx.autoSeat",
  "rc.fightCard rc.combCards rc.combAutoCards rc.tweenIndexs",
  "redEnvelopes.hasRedBagPop",
  "rune.resolveArr rune.selectedRunes rune.selectedGoods rune.fRuneInfo rune.composeRuneAttrs rune.itemId",
  "skill.currSelectedSubType lw.seen sectAltar.checkSkipEff fdepot.sectDonateArrCopy",
  "soul.hhCurSelectDir sectAltar.sectAltarInfo.drawn",
  "tool.upcapIndex",
  "triggevt.curEventTemp triggevt.isRight triggevt.mapEventId",
  "vip.celebratedGrade",
  "appell.byType godware.suitTemp shikigami.lineUpElement trump.showTime territory.showTime rb.announced",
  "chat.closeUnderVip2State chat.closeUnder200State",
  "campaign.timeTarget campaign.curCrBossCamp campaign.isArena campaign.crBossMinStep campaign.mapPopIdObj campaign.mapPopTipsIdObj",
  "world.isOfflineJump",
  "campaign.enterMapCdDic campaign.monsterKillInfo campaign.unrealMonsterKillInfo shikigami.curRoyalsoulSonType collectionSec.worldSubType",
  "adventking.battleRankInfo",
  "dem.curBossTemp dem.battleData dem.sentLists",
  "dem.curTemp dem.lastSelId explore.preStatus explore.fightDir",
  "towerDefend.curCamp towerDefend.isGameOver towerDefend.athenaHp towerDefend.canAtk towerDefend.suppressNum",
  "towerDefend.monsterInfo towerDefend.monsterList towerDefend.silentUntil towerDefend.athenadefentInfo.csr towerDefend.athenadefentInfo.cspr",
  "godsplane.openDefaultIndex godsplane.showTime godsplane.curSelQua godsplane.stopEvent godsplane.mazeInfo.skip",
  "fallfairy.levelInfo fallfairy.resultInfo fallfairy.hasCount fallfairy.currLevel fallfairy.state fallfairy.isEnter",
  "fallfairy.hasDie fallfairy.chatInfo fallfairy.inviteList fallfairy.hasInFaList bt.resultInfo bt.trialScoreInfo",
  "plotdialogue.cacheIdList plotdialogue.curChatId plotdialogue.chatRecordDir",
  "crossArena.isAuto crossArena.matching crossArena.finLoginRed crossArena.hasRank crossArena.prompt crossArena.withdraw",
  // A login brings only the latest, and all of them as read.
  "chat.familyList chat.battleTeamList chat.marryList",
  "chat.chatList chat.localChatList chat.systemList chat.newestChatList",
  "barrage team.teamList team.playerList team.playId",
  // News that a later login does not repeat.
  "cp.cpCamInfo.pass cp.cpCamInfo.fought cp.cpCamInfo.jumpCount cp.cpCamInfo.state cp.camOverTime",
  "campaign.monsterRewardArr turnup.thouseFightInfo.drop family.fupgradeStatus",
  "logTip.dalaoLogTip rb.hideDisplayIds kill.borc yunyou.yyEventList activity.isOpenedDic",
  // Residents win there unseen, and nobody is told of each.
  "campaign.palaceHeroes",
  // Asked for when a screen opens.
  "campaign.crBossInfo.countInfo.dmg blf.originInfo.team familywar.warInfo.s1.badge",
  "fdepot.sectBoxData zhanshen.state.records",
  "bt.bands bt.btCreateReturnInfo bt.btrecordInfo bt.pvpPlayerForm bt.pvpDiePlayerUid",
  "email.allEmailDic.*.args email.allEmailDic.*.requested email.emailArray",
  "common.bulletinInfo",
  "chat.playerInfoList",
  "friend.blacklist friend.capCompareInfo friend.friendListInfo.recomandlist",
  "cp.cpWallInfo cp.pageNum cp.pageSize cp.totalPage cp.totalSize cp.wallstatus",
  "cp.cpCrossWallInfo cp.crossPageNum cp.crossTotalPage cp.crossTotalSize cp.crossState cp.chat",
  "gd.gloryDeedInfo",
  "swordpool.curPage swordpool.mainInfo.list",
  "gor.stepInfo jewelbowl.jewelBowlList jewelbowl.ticketInfo.ln1 jewelbowl.ticketInfo.ln2 nsg.panelInfo",
  "gm.GmInfo",
  "campaign.unrealBossList family.familyInfo.fl email.list.*.args email.list.*.requested",
  "raid.offliner.gp raid.offliner.gold raid.offliner.faiCount raid.offliner.aura raid.offliner.eq",
  "raid.offliner.edlt raid.offliner.mdlt raid.offliner.adlt",
  "rank._rankDict rank._lastRankDict rank.reqDict rank.glorious_info rank.gloriousList_info",
  "share.progTime share.rebateTime campaign.damageInfo",
  "yunyou.refreshTime yunyou.fairyPvpInfo.recovery yunyou.fairyPvpInfo.list.*.offlinetime",
  "ps.floorData ps.auto dragonwish.records",
  "challenge.avatarDict",
  // What is over stays until the next login: an auction, red bags, the tasks of the last rebirth and of an unveiling.
  "auction.crossTime rb.redbagInfo.redBagList task.types.8 task.types.7",
  // Others fight on, and the boss grows with them.
  "campaign.crBossInfo.panelInfo.hp",
  "campaign.campVoDic.*.h dsa.hmBossInfo.panelInfo.score",
  "campaign.monsterGodInfo.score campaign.monsterGodInfo.mhp campaign.monsterGodInfo.nhp",
  // The pop-ups after a login note that they have been seen.
  "common.dayRedPointInfo.dl_32940 funny.clickFlags.7301",
  // The time online as of the last push, from which the client counts on.
  "dd.lastTime dd.serverInfo.olt",
  "funny.dcbannerOnlineTime funny.allList.*.bagList.*.haveFinish funny.allList.*.bagList.*.p1",
  // People come and go, and grow.
  "yunyou.fairyPvpInfo.list.*.on yunyou.fairyPvpInfo.list.*.grade yunyou.fairyPvpInfo.list.*.relife yunyou.fairyPvpInfo.list.*.cap yunyou.fairyPvpInfo.list.*.b",
  "familywar.warInfo.s1.sl familywar.warInfo.s2.sl",
  "family.applicants.*.cap family.familyInfo.mlist.*.cap family.familyInfo.mlist.*.ol family.familyInfo.mlist.*.offlinetime fd.info.other.list.*.cap",
  "campaign.campVoDic.*.sex campaign.campVoDic.*.head campaign.campVoDic.*.pf",
  "bt.teamInfo.tl bt.teamInfo.merit bt.teamInfo.score bt.applicants bt.invitations",
  "friend.friendListInfo.friendlist friend.attentionlist friend.friendChatInfo.*.cvo friend.lines",
  "team.myTeam.members.*.cap cp.cpInfo.partnerCap cp.cpInfo.partnerRing child.partner.attrs.* mine.myMineInfo.mines.*.occs.cap",
  "familywar.warInfo.s1.t.*.cap familywar.warInfo.s2.t.*.cap fkd.warInfo.tp",
  "arena.arenaVo.list danbattle.danBattleInfo.rfs crossArena.crossArenaVo.entrants",
  "blf.originInfo.rl blf.originInfo.ac",
  "lx.seats.*.my lx.seats.*.couple lx.seats.*.fg lx.seats.*.lead lx.treasures",
  "zhanshen.state.seats family.hunterInfo.sulist.*.position",
  "mine.mineInfo.mvp mine.mineInfo.revenge.foes mine.myMineInfo.mines.*.box mine.myMineInfo.utime",
  "mine.areaInfo.*.pretime mine.nodes mine.mineList mine.logsInfo mine.battling mine.invite_time mine.heldBack",
  "yaochi.yaochiInfo.csb yaochi.yaochiInfo.ei yaochi.yaochiInfo.news yaochi.yaochiInfo.revenge.foes yaochi.cancelArrival",
  "rank.loginRankInfo campaign.crBossInfo.panelInfo.name campaign.crBossInfo.panelInfo.score",
  // A login brings only the current main task, which is `task.taskVo`.
  "task.types.1",
  // Goods to own are counted on beyond the goal, which only a login tells.
  "task.types.2.*.720008.pro",
  // Held against the server's own.
  "goods.store",
].flatMap((paths) => paths.split(" "));
