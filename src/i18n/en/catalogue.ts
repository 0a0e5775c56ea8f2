import { academy } from './academy';
import { accident } from './accident';
import { activity } from './activity';
import { advance } from './advance';
import { announce } from './announce';
import { application } from './application';
import { auth } from './auth';
import { axle } from './axle';
import { badges } from './badges';
import { bank } from './bank';
import { biometric } from './biometric';
import { blocked } from './blocked';
import { cab } from './cab';
import { calc } from './calc';
import { calcSettings } from './calcSettings';
import { calculations } from './calculations';
import { calcV3 } from './calcV3';
import { carrierReview } from './carrierReview';
import { carriers } from './carriers';
import { chats } from './chats';
import { checklist } from './checklist';
import { common } from './common';
import { companyPage } from './companyPage';
import { companyTruck } from './companyTruck';
import { connections } from './connections';
import { depreciation } from './depreciation';
import { detention } from './detention';
import { documents } from './documents';
import { drugTest } from './drugTest';
import { dvir } from './dvir';
import { earnings } from './earnings';
import { employment } from './employment';
import { equipment } from './equipment';
import { exception } from './exception';
import { expenses } from './expenses';
import { facilities } from './facilities';
import { forum } from './forum';
import { fuel } from './fuel';
import { handover } from './handover';
import { home } from './home';
import { insights } from './insights';
import { invite } from './invite';
import { jobs } from './jobs';
import { loads } from './loads';
import { lumper } from './lumper';
import { maintenance } from './maintenance';
import { market } from './market';
import { money } from './money';
import { more } from './more';
import { notes } from './notes';
import { notifications } from './notifications';
import { office } from './office';
import { offline } from './offline';
import { onboarding } from './onboarding';
import { parking } from './parking';
import { perDiem } from './perDiem';
import { personal } from './personal';
import { personalData } from './personalData';
import { playground } from './playground';
import { profile } from './profile';
import { profit } from './profit';
import { pti } from './pti';
import { pushChannels } from './pushChannels';
import { pushLocal } from './pushLocal';
import { ratecon } from './ratecon';
import { resume } from './resume';
import { resumeCard } from './resumeCard';
import { reviews } from './reviews';
import { roadside } from './roadside';
import { roulette } from './roulette';
import { service } from './service';
import { statements } from './statements';
import { tabs } from './tabs';
import { tax } from './tax';
import { tax1099 } from './tax1099';
import { upload } from './upload';
import { vault } from './vault';
import { wallet } from './wallet';

/**
 * Every text of the app in English, which makes it the list of all keys too. A key is written out
 * in full, so that a search for it finds both its text and the screens that show it.
 */
export const en = {
  ...academy,
  ...accident,
  ...activity,
  ...advance,
  ...announce,
  ...application,
  ...auth,
  ...axle,
  ...badges,
  ...bank,
  ...biometric,
  ...blocked,
  ...cab,
  ...calc,
  ...calcSettings,
  ...calcV3,
  ...calculations,
  ...carrierReview,
  ...carriers,
  ...chats,
  ...checklist,
  ...common,
  ...companyPage,
  ...companyTruck,
  ...connections,
  ...depreciation,
  ...detention,
  ...documents,
  ...drugTest,
  ...dvir,
  ...earnings,
  ...employment,
  ...equipment,
  ...exception,
  ...expenses,
  ...facilities,
  ...forum,
  ...fuel,
  ...handover,
  ...home,
  ...insights,
  ...invite,
  ...jobs,
  ...loads,
  ...lumper,
  ...maintenance,
  ...market,
  ...money,
  ...more,
  ...notes,
  ...notifications,
  ...office,
  ...offline,
  ...onboarding,
  ...parking,
  ...perDiem,
  ...personal,
  ...personalData,
  ...playground,
  ...profile,
  ...profit,
  ...pti,
  ...pushChannels,
  ...pushLocal,
  ...ratecon,
  ...resume,
  ...resumeCard,
  ...reviews,
  ...roadside,
  ...roulette,
  ...service,
  ...statements,
  ...tabs,
  ...tax,
  ...tax1099,
  ...upload,
  ...vault,
  ...wallet,
};
