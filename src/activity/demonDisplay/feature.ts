/*
 * Joins the demon event to the rest of the game: its manager, screens, maps, guides, skills,
 * jumps, shop, pass, feedback rows and buttons. The declare blocks add the types, and the object
 * given to defineFeature supplies the values behind them. Whatever depends on the running edition
 * is passed as a function over App.dd, so it is worked out when asked for and not when it is
 * registered.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { addResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addJump } from "@/core/links/addJump";
import { TaskHelp } from "@/core/links/TaskHelp";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { drawPages } from "@/draw/shared/drawPages";
import { addBarButton } from "@/mainui/addBarButton";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { floorOpener } from "@/pve/modes/floors/MapFloorObiter";
import { addShop } from "@/shop/goods/addShop";
import { SellType } from "@/shop/goods/rules";
import { PassPart } from "@/shop/passes/passParts";
import { passTracks } from "@/shop/passes/passTracks";
import { PassType } from "@/shop/passes/rules";
import { feedbackTracks } from "../feedback/feedbackTracks";
import { DemonDisplayManager } from "./DemonDisplayManager";
import { DemonDisplayMsgProxy } from "./DemonDisplayMsgProxy";
import type { DemonsDefendFrame } from "./defence/views/DemonsDefendFrame";
import { DEMON_BANNERS } from "./demonArt";
import { MapDemonCampObiter, MapDemonDefendObiter } from "./demonMaps";
import { demonSkillSource } from "./growth/demonSkills";
import { DemonTrack } from "./growth/rules";
import { NoviceNodeDemonCart, NoviceNodeDemonPot } from "./guideNodes";
import { hasDemonPage, openDemonDisplay } from "./openDemonDisplay";
import { DEMON_LUCK, DemonPage, DemonSwitch, MAGICAL_STAR_CONDITION, SIXTH_EDITION } from "./protocol";
import { DEMON_EVENTS, demonChecks, demonDot, FeedbackType } from "./redPoints";
import { DEMON_JUMP, DemonGifts, feedbackRows } from "./rules";
import type { DemonDispalySixthFrame } from "./sixth/DemonDispalySixthFrame";
import type { DemonDispalySixthPreView } from "./sixth/DemonDispalySixthPreView";
import type { DemonDispalyMainFrame } from "./views/DemonDispalyMainFrame";

type DemonChecks = typeof demonChecks;

/**
 * Types alone. The value of App.dd comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    dd: DemonDisplayManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The edition, its camp, its defence or its claimed rewards. */
    DEMON_DISPLAY: [];
    DEMON_DISPALY_CHARGE: [];
    /** A monkey or a magical power has grown, or their food has changed. */
    DEMON_DISPLAY_SIXTH: [];
    DEMON_DISPLAY_SHOP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // The keys come from demonChecks itself, so a check added there is typed here without another
  // edit.
  interface RedPointChecks extends DemonChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openDemonDisplay(page?: number, ...part: unknown[]): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DemonDispalyMainFrame: DemonDispalyMainFrame;
    DemonDispalySixthPreView: DemonDispalySixthPreView;
    DemonDispalySixthFrame: DemonDispalySixthFrame;
    DemonsDefendFrame: DemonsDefendFrame;
  }
}

/**
 * Handed on as a function to the buttons, the jumps and `start`, because the edition can end while
 * the game is running.
 */
const isOn = (): boolean => !App.dd.isEnd();
/**
 * The same four screens as under `frames`. A new screen of this event has to be named in both
 * places if returnOnlyWhile is to cover it.
 */
const demonScreens = new Set<string>([
  UIConst.DEMON_DISPLAY_MAIN,
  UIConst.DEMON_DISPLAY_SIXTH_MAIN,
  "DemonDispalySixthFrame",
  "DemonsDefendFrame",
]);
/**
 * openDemonDisplay takes a page one lower than its DemonPage number.
 */
const TRIAL = DemonPage.Trial - 1;

function registerFeedback(): void {
  // Reads App.dd on each call. A plain value would stay as it was at registration.
  const endSecond = () => App.dd.endSecond;
  feedbackTracks.register(FeedbackType.Edition, {
    packs: () => feedbackRows(DemonGifts.Feedback, App.dd.currCount),
    // The banners of the editions follow one another: the first edition takes
    // DEMON_BANNERS.feedback itself, the third takes that number plus 2.
    banner: () => DEMON_BANNERS.feedback + App.dd.currCount - 1,
    endSecond,
    events: [GEvent.SHIKIGAMI_STAR_UPDATE, GEvent.TOTAL_FIGHT_CHANGE, GEvent.DEMON_DISPLAY],
    jump: ({ p7 }) => void TaskHelp.skip(p7 ?? 0),
  });
  feedbackTracks.register(FeedbackType.Sixth, {
    // These rows belong to the sixth edition whatever currCount says, unlike those above, which
    // follow the running one.
    packs: () => feedbackRows(DemonGifts.SixthFeedback, SIXTH_EDITION),
    banner: () => DEMON_BANNERS.sixthFeedback,
    endSecond,
    events: [GEvent.DEMON_DISPLAY_SIXTH, GEvent.DEMON_DISPLAY],
    jump: () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, DemonPage.Magic),
  });
}

/**
 * Both buttons name DEMON_DISPLAY and UPDATE_HOUR24 under recheckOn, since `check` depends on the
 * edition, which may change or end during play.
 */
function addButtons(): void {
  addBarButton("left", {
    type: "DEMON_DISPLAY",
    switches: [DemonSwitch.Main, DemonSwitch.Button],
    check: isOn,
    recheckOn: [GEvent.DEMON_DISPLAY, QVEvent.UPDATE_HOUR24],
    // The arrow passes no page on, so nothing that the button might hand to its click can be taken
    // for one.
    click: () => SwitchHelps.openDemonDisplay(),
    dot: demonDot,
    events: DEMON_EVENTS,
    note: () => App.dd.endSecond,
  });
  addBarButton("top", {
    type: "demon_trial",
    switches: [DemonSwitch.Main, DemonSwitch.Trial],
    // The sixth edition has no trial button, even while the event is on.
    check: () => isOn() && App.dd.currCount !== SIXTH_EDITION,
    recheckOn: [GEvent.DEMON_DISPLAY, QVEvent.UPDATE_HOUR24],
    click: () => SwitchHelps.openDemonDisplay(TRIAL),
    dot: { check: demonChecks.checkWYFengShenRP, events: DEMON_EVENTS },
  });
}

export default defineFeature({
  models: () => ({ dd: DemonDisplayManager.instance }),
  proxies: [DemonDisplayMsgProxy],
  frames: {
    // The screens are imported inside functions here and as types at the top, so loading this
    // module does not itself load their code.
    [UIConst.DEMON_DISPLAY_MAIN]: () => import("./views/DemonDispalyMainFrame"),
    [UIConst.DEMON_DISPLAY_SIXTH_MAIN]: () => import("./sixth/DemonDispalySixthPreView"),
    DemonDispalySixthFrame: () => import("./sixth/DemonDispalySixthFrame"),
    DemonsDefendFrame: () => import("./defence/views/DemonsDefendFrame"),
  },
  guides: { [GuideId.DemonCamp]: NoviceNodeDemonPot, [GuideId.DemonCard]: NoviceNodeDemonCart },
  maps: {
    [CampType.DemonDisplay]: bossScene(MapDemonCampObiter),
    [CampType.DemonDefence]: bossScene(MapDemonDefendObiter),
  },
  skillSources: [demonSkillSource],
  register() {
    addRedPointChecks(demonChecks);
    // Puts openDemonDisplay on SwitchHelps. The entries, jumps and buttons look it up there when
    // they are used, not while they are being registered.
    addOpenHelpers({ openDemonDisplay });
    functionEntries.register(DemonSwitch.Main, () => SwitchHelps.openDemonDisplay());
    addGrowthOwner(DemonTrack.Monkeys, { star: (monkey) => App.dd.getMonkeyGrade(monkey) });
    addGrowthOwner(DemonTrack.Magic, { star: (power) => App.dd.getMagicalstarGrade(power) });
    addCondition(MAGICAL_STAR_CONDITION, {
      // The parameter may be missing or not a number. A missing one is read as power 0.
      progress: (power) => App.dd.getMagicalstarGrade(Number(power ?? 0)),
      text: "dd_magic_stars",
    });
    // Relies on DemonPage being a plain object of numbers, because Object.values of a numeric enum
    // would also yield its names.
    for (const page of Object.values(DemonPage)) {
      // Page 3, for example, is reached by the jump DEMON_JUMP + 3, which opens the display with
      // 2.
      addJump(DEMON_JUMP + page, () => SwitchHelps.openDemonDisplay(page - 1), {
        openType: DemonSwitch.Main,
        // Asked at the time of the jump, since the pages on offer can differ between editions.
        isThere: () => hasDemonPage(page),
        isOn,
      });
    }
    drawPages.register(DEMON_LUCK, () => SwitchHelps.openDemonDisplay(DemonPage.Draw - 1));
    // The camp and the defence share one opener, so a change to it shows after both fights.
    addResultOpener([CampType.DemonDisplay, CampType.DemonDefence], floorOpener("FloorWinFrame"));
    addShop(SellType.DemonDisplay, { event: "DEMON_DISPLAY_SHOP", endSecond: () => App.dd.endSecond });
    passTracks.register(PassType.DemonDisplay, {
      name: "dd_page_6",
      bestTitle: "flg_3",
      nodeLabel: (target) => Language.getString("flg_points", target),
      go: { label: "flg_93", open: () => SwitchHelps.openDemonDisplay(DemonPage.Pass - 1, PassPart.Tasks) },
      sale: ["dd_pass", "dd_pass_gains"],
    });
    registerFeedback();
    addButtons();
  },
  // isOn goes in uncalled, so the answer can change once the edition is over.
  start: () => App.ui.returnOnlyWhile(isOn, demonScreens),
});
