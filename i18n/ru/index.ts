import ads from "./ads.json";
import cafe from "./cafe.json";
import calls from "./calls.json";
import charity from "./charity.json";
import chat from "./chat.json";
import contacts from "./contacts.json";
import dating from "./dating.json";
import dhama from "./dhama.json";
import education from "./education.json";
import file from "./file.json";
import friendRequests from "./friendRequests.json";
import library from "./library.json";
import location from "./location.json";
import map from "./map.json";
import market from "./market.json";
import multimedia from "./multimedia.json";
import news from "./news.json";
import notifications from "./notifications.json";
import pathTracker from "./pathTracker.json";
import portalChannels from "./portal-channels.json";
import portalConnect from "./portal-connect.json";
import portalHome from "./portal-home.json";
import portalSadhuSanga from "./portal-sadhu-sanga.json";
import portalServices from "./portal-services.json";
import portalZevo from "./portal-zevo.json";
import profile from "./profile.json";
import qr from "./qr.json";
import reader from "./reader.json";
import referralScreen from "./referralScreen.json";
import registration from "./registration.json";
import roleDetail from "./roleDetail.json";
import roleProfile from "./roleProfile.json";
import services from "./services.json";
import settings from "./settings.json";
import start from "./start";
import support from "./support.json";
import travel from "./travel.json";
import videoCircles from "./videoCircles.json";
import videoTariffs from "./videoTariffs.json";
import wallet from "./wallet.json";

export default {
  ...start,
  ads,
  cafe,
  calls,
  charity,
  chat,
  contacts,
  dating,
  dhama,
  education,
  file,
  friendRequests,
  library,
  location,
  map,
  market,
  multimedia,
  news,
  notifications,
  pathTracker,
  profile,
  qr,
  reader,
  referralScreen,
  registration,
  roleDetail,
  roleProfile,
  services,
  settings,
  support,
  travel,
  videoCircles,
  videoTariffs,
  wallet,
  portal: {
    ...portalChannels,
    ...portalConnect,
    ...portalHome,
    ...portalSadhuSanga,
    ...portalServices,
    ...portalZevo,
  },
};
