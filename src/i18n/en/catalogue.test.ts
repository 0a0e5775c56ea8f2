/*
 * Checks the English catalogue for gaps that would otherwise show only on a screen. The catalogue
 * is flattened into one lookup from key to text, which the checks for built keys and for complete
 * texts both read. Keys that the app puts together at run time are spelled out by hand in
 * `families`, because they cannot be collected from the source. Every test gathers the offending
 * keys and compares them with an empty list, so a failure names all of them at once instead of
 * stopping at the first.
 */
import * as en from './catalogue';

/**
 * Copying into a fresh object leaves the imported catalogue unchanged. If two exports held the
 * same key, the later text would win and the earlier would go unchecked. The `Record` type lets
 * the tests ask for any string; a key that does not exist gives `undefined` at run time, and the
 * checks below count on that.
 */
const texts: Readonly<Record<string, string>> = Object.assign({}, ...Object.values(en));

/**
 * Keys that the app builds from a value: of the server, of a list, of a step. No search finds them, so
 * a missing one would show as a dotted key on a driver's screen. First the beginning, then the values.
 */
const families = `
academy.player.prompt. choose_translation choose_term listen_choose sign_name sign_action sign_answer dialogue_reply
  dialogue_listen build_sentence rule_question
academy.speaker. officer inspector scale_officer police_officer shipping_clerk receiver dispatcher broker mechanic
  cashier road_service
accident.photoKind. scene damage other_vehicle vehicle documents other
accident.step. safety what photos parties police insurance review
accident.tip. hazards triangles noFault noSign
advance.status. pending approved rejected
announce.category. weather road rules general
application.fields. first_name middle_name last_name other_names dob ssn phone address_street address_city
  address_state address_zip address_since emergency_name emergency_phone emergency_relation street city state zip
  from to number class endorsements expires first_cdl first_cdl_state license_denied license_denied_details
  equipment_type miles other_label accidents_none date nature fatalities injuries cmv convictions_none violation
  penalty name address email usdot position reason fmcsr safety_sensitive gaps tested_positive return_to_duty
application.hints. personal addresses licenses experience accidents convictions employers dna
application.sections. personal addresses licenses experience accidents convictions employers dna
badges.profileField. name phone dob photo emergency_contacts
bank.category. fuel maintenance insurance tolls parking food phone supplies truck_payment trailer_payment repairs
  tires permits_licenses ifta_tax factoring_fee dispatch_fee eld_software washout other
biometric.kind. face fingerprint iris generic
calcSettings.kind. weekly monthly per_mile per_load gross_pct
calcSettings.preset. safety dispatch cargo_insurance eld factoring driver_salary bonuses ifta scales
calcV3.viewInfo. operating cash economic
calcV3.warn. end_before_start negative_amount loaded_exceeds_total percent_out_of_bounds residual_over_purchase
  zero_miles zero_revenue empty_miles_zero double_count_loan both_reserve_and_actual fuel_cpm_inconsistent
calculations.kind. forecast actual
calculations.metric. gross_cents total_miles operating_cost_cents cash_cost_cents economic_cost_cents
  operating_profit_cents cash_profit_cents economic_profit_cents
carrierReview.aspect. pay home_time equipment dispatch
carriers.docType. usdot_registration mc_authority coi_insurance auto_liability cargo_insurance ifta_license
  state_permits w9 drug_alcohol_policy safety_policy
carriers.status. active former
chats.role. dispatcher safety_manager accountant fleet_manager owner admin viewer
chats.tabs. company market notifications
checklist.trailerAction. live hook drop drop_hook
companyPage. listings jobs
connections.relation. worked_together drove_for_me dispatched_me managed_me other
depreciation.method. straight_line per_mile hybrid manual_reserve
depreciation.methodHelp. straight_line per_mile hybrid manual_reserve
drugTest.status. pending collected completed cancelled not_performed
drugTest.substance. drug alcohol
drugTest.type. pre_employment random post_accident reasonable_suspicion return_to_duty follow_up
dvir.condition. satisfactory defects_noted defects_corrected
dvir.unit. truck trailer
dvir.zone. brakes tires lights steering coupling emergency_equipment body landing_gear doors cargo_securement reefer
  other
employment.driverType. company owner_operator lease_operator
equipment.activity.filter. all costs service docs inspections
equipment.costs.explain. registration insurance hut_2290 depreciation
equipment.costs.unit. per_mile per_day per_week per_month
equipment.freqShort. weekly monthly quarterly annual
equipment.ownership. owned loan lease rent
equipment.status. active in_shop sold
equipment.trailerType. dry_van reefer flatbed stepdeck other
exception.kind. trailer_damage seal_mismatch seal_broken freight_damage other
expenses.category. fuel tolls parking lumper detention_paid maintenance insurance permits other
expenses.form.scanFailed. unreadable offline off quota
facilities.category. warehouse amazon_fc truck_stop shipper receiver other
facilities.parking. yes limited no
handover.condition. new used damaged
home.ads. featured services
invite.share.targets. whatsapp telegram messenger facebook x viber sms email
jobs.dqf. cdl_copy medical_card mvr psp application road_test drug_test_result annual_review other
jobs.driverType. company_driver owner_operator lease_operator
jobs.status. submitted viewed shortlisted rejected hired
loads.period.options. week last30 month lastMonth quarter lastQuarter ytd year
loads.status. accepted assigned at_delivery at_pickup at_stop booked cancelled completed delivered dispatched
  in_transit rejected upcoming
lumper.method. comchek efs tchek card cash other
lumper.status. pending approved rejected waiting reimbursed
maintenance.serviceTypeName. oil_change tires brakes engine transmission dot_inspection repair other grease
  fuel_filter air_filter coolant dpf alignment
market.attrOption. manual automatic amt dry_van reefer flatbed step_deck lowboy tanker
market.bodyType. sleeper day_cab dump box tow cab_chassis service_utility flatbed van dump_semi dry_van reefer
  flatbed_semi lowboy drop_deck tank hopper_grain tag_trailer other
market.color. white black gray silver red blue green yellow orange brown other
market.condition. new used salvage
market.country. US CA MX
market.detail.section. general engine powertrain chassis interior additional
market.favorites.tabs. listings jobs
market.filters.sort_ relevance distance newest price_asc price_desc year_desc
market.home.layout. list grid
market.leads.type. message phoneReveal callback
market.my. closeTitle closeBody pause renewTitle renewBody renew archiveTitle archiveBody archive
market.my.promotion. freeHint topHint featuredHint premiumHint
market.my.steps. contact promotion type details photos preview specs video
market.my.tabs. all published pending_review draft closed expired rejected archived
market.payUnit. per_mile per_week per_year per_load percent
market.pricePeriod. day week month
market.promotion. top featured premium sponsored
market.sections. sale rent services jobs
market.segment. products services jobs
market.status. draft pending_review published rejected expired closed archived
market.techCondition. excellent good fair needs_repair not_running
money.advice. net_up net_down
money.category. fuel dispatch insurance eld advance previous_balance tolls equipment maintenance other
money.ownerCosts.keys. insurance maintenance parts equipment_payments phone eld registration bank_fees parking other
money.pnl.groups. settlement equipment depreciation
notes.kind. entrance parking docks check_in hours other
notes.placeholder. entrance parking docks check_in hours other
office.attentionKey. documents_expired documents_expiring filings_overdue filings_due_soon
office.loadStatus. dispatched in_transit
office.stopType. pickup delivery
office.truckStatus. moving idle parked no_signal no_tracker
onboarding. truck.title truck.body trailer.title trailer.body
onboarding.userType. driver owner_operator
personal.category. fuel food parking tolls maintenance insurance phone other lumper truck_payment trailer_payment
  repairs tires permits_licenses ifta_tax factoring_fee dispatch_fee eld_software washout supplies
personal.status. planned delivered cancelled
personalData.statusLabel. signed awaiting_signature draft
profile.genderOptions. male female other prefer_not_to_say
profile.userType. driver owner_operator
profit.verdict. take_it marginal skip
pushChannels. loads trip_reminders messages statements updates
pushChannels.hint. loads trip_reminders messages statements updates
ratecon.ai. quota_exceeded unavailable
ratecon.badge. high caution clear
ratecon.finding. image_only unreadable edited_with_editor printed_copy metadata_missing encrypted dates_inconsistent
  modified_after_creation signature_broken modified_after_signature changed_after_signature whiteout text_overlay
  content_changed_after_creation resaved stamp_added missing_mc free_email vague_payment_terms totals_mismatch
  signed_before_issue saved_after_signing created_after_issue signed_after_pickup visual_tamper
ratecon.level. high caution clear
ratecon.party. broker carrier other
resume.equipment. dry_van reefer flatbed step_deck tanker car_hauler intermodal power_only box_truck hotshot dump
  livestock
resume.home. daily weekly biweekly otr
resume.work. company_driver owner_operator lease_operator team
roadside.kind. breakdown tire towing accident other
roadside.maps. tow mechanic tire
roadside.mapsQuery. tow mechanic tire
roulette.rules. respect driving privacy
service.source. manual pti fuel maintenance
service.status. overdue due_soon ok unknown
tax.status. pending processing ready failed
tax1099.issue. no_tin no_address no_w9 no_classification
tax1099.payee. driver dispatcher
vault.ai.group. load deduction addition
vault.inbox. step1 step2 step3
vault.inbox.manualHint. default quota_exceeded not_statement
vault.inbox.status. processing ready confirmed dismissed not_statement no_attachment quota_exceeded unavailable
  forwarding_confirmation failed
wallet.emergency.rel. spouse parent child sibling friend other
wallet.endorsement. H N T P S X
wallet.field. number class state endorsements examinerName examinerLicense registrationNumber dateSigned issueState
  registryNumber examinerState restrictions plateNumber irpAccount inspector decalNumber insurer policyNumber lessor
  titleNumber iftaLicense taxYear kyuNumber nyHutNumber nmWdtNumber orAccount permitNumber
wallet.restriction. corrective_lenses hearing_aid waiver_exemption spe_certificate exempt_intracity_zone
  qualified_391_64 grandfathered
wallet.source. personal dqf
wallet.type. cdl medical_card insurance registration permit twic passport other cab_card annual_inspection
  lease_agreement title irp ifta hut_2290 physical_damage kyu ny_hut nm_wdt or_weight_mile
`;

// Covers only what `families` lists: a value newly added to the app has to be added there too, or
// its missing text goes unnoticed. The reverse is not checked, so a text whose value has left the
// list still passes.
test('every value has its text', () => {
  // `trim` matters at the end of the list: the newline before the closing backtick would otherwise
  // leave an empty last value, and the bare beginning `wallet.type.` would be reported as missing.
  // The split then cuts only at a newline followed by a non-space, so an indented line continues
  // the family above it. A continuation line without its indent would start a new family, and its
  // first word would be taken for a beginning.
  const keys = families
    .trim()
    .split(/\n(?=\S)/)
    .flatMap((family) => {
      // The first word is the beginning and the rest are values, however many spaces or wrapped
      // lines lie between them. A beginning with no values after it gives no keys, so nothing is
      // checked for it.
      const [beginning, ...values] = family.split(/\s+/);
      // Nothing is put between the two parts, so the beginning must carry its own separator.
      // `advance.status.` with `pending` gives `advance.status.pending`, while
      // `market.filters.sort_` with `newest` gives `market.filters.sort_newest`. A value may hold
      // dots itself, as `truck.title` does after `onboarding.`.
      return values.map((value) => `${beginning}${value}`);
    });
  // A countable text has no entry under its plain key, so its `_other` form is accepted instead.
  // An empty text counts as missing here, just like an absent one.
  expect(keys.filter((key) => !texts[key] && !texts[`${key}_other`])).toEqual([]);
});

test('every key lies in the section that it begins with, where alone it is looked for', () => {
  const strays = Object.entries(en).flatMap(([name, section]) =>
    Object.keys(section).filter((key) => !key.startsWith(`${name}.`)),
  );
  expect(strays).toEqual([]);
});

// Goes through the texts themselves, whether or not `families` mentions their keys. The endings
// `_one` and `_other` are reserved for counting: a key that ends so for another reason is held to
// the same rule and needs its counterpart or a text under the plain stem.
test('every text is complete, and a countable one has a form for one and for many', () => {
  const faults = Object.entries(texts).filter(([key, text]) => {
    // Only an ending after an underscore is cut. `roadside.kind.other` has a dot before `other`,
    // so it stays whole and is treated as an ordinary key.
    const stem = key.replace(/_(one|other)$/, '');
    // Each form falls back to the text under the bare stem. An ordinary key such as
    // `blocked.title` has neither form, so both fall back to its own text and it passes. With
    // `x_one` alone and no `x`, `many` is `undefined` and `x_one` is reported. `??` falls back
    // only when a form is absent, so an empty form stays empty and fails below.
    const [one, many] = [`${stem}_one`, `${stem}_other`].map((form) => texts[form] ?? texts[stem]);
    // Well-formed placeholders are removed first, and any brace left over is a mistake. `Unblock
    // {{name}}?` becomes `Unblock ?` and passes; `{name}`, `{{name}` and `{{ name }}` each leave
    // braces behind, the last because `\w+` allows no spaces.
    const strayBraces = /[{}]/.test(text.replace(/\{\{\w+\}\}/g, ''));
    // `trim` makes a text of nothing but spaces count as empty. An empty form also faults its
    // counterpart, so one gap in a pair can report both keys.
    return !text.trim() || strayBraces || !one || !many;
  });
  // The entries are compared whole, so a failure prints each faulty text beside its key.
  expect(faults).toEqual([]);
});
