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
  "player.playerBattleData player.playerBattleVo shikigami.chatPops story guide",
  // What only those on the map of a guild's battle are told, and what a screen asks for.
  "familywar.battleInfo familywar.skillInfo familywar.strength familywar.rewardInfo.r sectwarchat",
  "fd.recordInfo fd.enterkey fd.scene fd.reqDict",
  // What screens remember.
  "directBuy.ispushPackOpen directBuy.reqTimeDict directBuy.upgradeGiftDir directBuy.gPackageInfo.*.popped",
  "okp.isFirstLogin xx.isFirstEnter",
  "equip.godSuitGradeDict equip.curTypeArr equip.curPage",
  "ff.notPlaySel familyboss.invite_time familyboss.curBossType",
  "forg.isOneKey",
  "cp.isFirst cp.needShowEff cp.isOpenCp",
  "friend.jumpChatUid friend.curChatUid friend.lastReqOnlineTime",
  "chat.gate chat.openChatFrame chat.isTale chat.alreadySendOnceChat",
  "frcharge.fcPopCount",
  "jewelbowl.isTicking nsg.isTeamViewTouch",
  "lottery.curLotteryType lottery.selectedArr lottery.waiting lottery.lastResult",
  "treasury.lastDrawData",
  "luckyDraw.isLogin luckyDraw.drawData.drawn luckyDraw.drawData2.drawn",
  "goods.playTweenArr goods.smeltAnalyList goods.showResolve goods.autoPopResolve",
  "refin.Index",
  "blf.places blf.jeers blf.result blf.reqChatType",
  "rank.rankType rank.selectBtn",
  "lx.autoSeat",
  "rc.fightCard rc.combCards rc.combAutoCards rc.tweenIndexs",
  "redEnvelopes.hasRedBagPop",
  "rune.resolveArr rune.selectedRunes rune.selectedGoods rune.fRuneInfo rune.composeRuneAttrs rune.itemId",
  "skill.currSelectedSubType lw.seen",
  "soul.hhCurSelectDir",
  "tool.upcapIndex",
  "triggevt.curEventTemp triggevt.isRight triggevt.mapEventId",
  "vip.celebratedGrade",
  "appell.byType godware.suitTemp shikigami.lineUpElement trump.showTime rb.announced",
  "chat.closeUnderVip2State chat.closeUnder200State",
  "campaign.curCrBossCamp campaign.isArena campaign.crBossMinStep campaign.mapPopIdObj campaign.mapPopTipsIdObj",
  "world.isOfflineJump",
  "adventking.battleRankInfo",
  "dem.curBossTemp dem.battleData dem.sentLists",
  "dem.curTemp explore.preStatus explore.fightDir",
  "towerDefend.curCamp towerDefend.isGameOver towerDefend.athenaHp towerDefend.canAtk towerDefend.suppressNum",
  "towerDefend.monsterInfo towerDefend.monsterList towerDefend.silentUntil towerDefend.athenadefentInfo.csr towerDefend.athenadefentInfo.cspr",
  "godsplane.openDefaultIndex godsplane.showTime godsplane.curSelQua godsplane.stopEvent godsplane.mazeInfo.skip",
  "fallfairy.levelInfo fallfairy.resultInfo fallfairy.hasCount fallfairy.currLevel fallfairy.state fallfairy.isEnter",
  "fallfairy.hasDie fallfairy.chatInfo fallfairy.inviteList fallfairy.hasInFaList bt.resultInfo bt.trialScoreInfo",
  "godsplane.openDefaultIndex godsplane.showTime godsplane.curSelQua godsplane.stopEvent",
  "plotdialogue.cacheIdList plotdialogue.curChatId plotdialogue.chatRecordDir",
  "crossArena.isAuto crossArena.matching crossArena.finLoginRed crossArena.hasRank crossArena.prompt crossArena.withdraw",
  // A login brings only the latest, and all of them as read.
  "chat.chatList chat.localChatList chat.systemList chat.newestChatList",
  "barrage team.teamList team.playerList team.playId",
  // News that a later login does not repeat.
  "logTip.dalaoLogTip rb.hideDisplayIds kill.borc yunyou.yyEventList activity.isOpenedDic",
  // Asked for when a screen opens.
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
  "raid.offliner.gp raid.offliner.gold raid.offliner.faiCount raid.offliner.aura raid.offliner.eq",
  "rank._rankDict rank._lastRankDict rank.reqDict rank.glorious_info rank.gloriousList_info",
  "share.progTime share.rebateTime campaign.damageInfo",
  "yunyou.refreshTime yunyou.fairyPvpInfo.recovery yunyou.fairyPvpInfo.list.*.offlinetime",
  "ps.floorData ps.auto dragonwish.records",
  "challenge.avatarDict",
  // What is over stays until the next login: an auction, red bags, the tasks of the last rebirth and of an unveiling.
  "auction.crossTime rb.redbagInfo.redBagList task.types.8 task.types.7",
  // Others fight on, and the boss grows with them.
  "campaign.monsterGodInfo.score campaign.monsterGodInfo.mhp campaign.monsterGodInfo.nhp",
  // The pop-up after a login notes that it has been seen.
  "common.dayRedPointInfo.dl_32940",
  // The time online as of the last push, from which the client counts on.
  "dd.lastTime dd.serverInfo.olt",
  "funny.dcbannerOnlineTime funny.allList.*.bagList.*.haveFinish funny.allList.*.bagList.*.p1",
  // People come and go, and grow.
  "bt.teamInfo.tl bt.teamInfo.merit bt.teamInfo.score bt.applicants bt.invitations",
  "friend.friendListInfo.friendlist friend.attentionlist friend.friendChatInfo.*.cvo friend.lines",
  "arena.arenaVo.list danbattle.danBattleInfo.rfs crossArena.crossArenaVo.entrants",
  "blf.originInfo.team.*.cap blf.originInfo.rl",
  "lx.seats.*.my lx.seats.*.fg lx.seats.*.lead lx.treasures",
  "zhanshen.state.seats",
  "mine.mineInfo.mvp mine.mineInfo.revenge.foes mine.myMineInfo.mines.*.box mine.myMineInfo.utime",
  "mine.areaInfo.*.pretime mine.nodes mine.mineList mine.logsInfo mine.battling mine.invite_time mine.heldBack",
  "yaochi.yaochiInfo.csb yaochi.yaochiInfo.ei yaochi.yaochiInfo.news yaochi.yaochiInfo.revenge.foes yaochi.cancelArrival",
  "rank.loginRankInfo campaign.crBossInfo.panelInfo.name campaign.crBossInfo.panelInfo.score",
  // A login brings only the current main task, which is `task.taskVo`.
  "task.types.1",
  // Held against the server's own.
  "goods.store",
].flatMap((paths) => paths.split(" "));
