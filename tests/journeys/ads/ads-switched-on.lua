-- Features that are off in the documents that come with the game: a document alone switches them on.
require "way/player"
require "way/ad-units"

-- The ad blocker: a blocked card is never shown, but reported and replaced.
beginWithVideo({ads = {viewer = "hand"}}, {kvh_ad_blocker_settings = {Enabled = true, AdBlockers = {
    {Enabled = false},
    {Enabled = true, AdBlockerSetting = {AppHarbr = {
        InitializationTimeoutSec = 2, EnabledAdTypes = {"Rewarded"}, DebugInfo = {BlockDomains = {"cove.invalid"}}}}}}}})
for _ = 1, 4 do
    waitFor "rewarded"
    check(video "Store")
    run(15.1)
    check(adOnScreen() and not visible "HouseAd/cove")
    back()
    run(0.5)
end
counts(4, 4, "with the blocker")
local blocked = biReports("ad_blocked")[1]
check(blocked.ad_type == "rewarded" and blocked.additional_info.creative_id == "cove")
for _, report in ipairs(biReports "ad_loaded") do
    if report.ad_type == "rewarded" then
        check(blocked.tracking_id == report.tracking_id)
        break
    end
end
check(last(biReports "ad_finished").tracking_id ~= blocked.tracking_id)

-- Header bidding: each unit of a format gets its pre-bid, and the debugger shows it.
beginWithVideo({}, {amazon_settings = {AppId = "app", RewardedVideoSlotId = "video", BannerTabletSlotId = "wide"}})
adDebugger()
run(0.1)
local lines = table.concat(nodes "Line", "|")
check(lines:find("rewarded 00000000000000b1: holds cove|%s*amazon_ad_response"), lines)
check(select(2, lines:gsub("amazon_ad", "")) == 1, lines)
dismiss()

-- The placeholder covers the game while a show goes unanswered. At first it ignores taps. When it closes, the game goes
-- on.
start{}
remote("ad_mediation_config", {version = "2.0.0", config = placeholderDocument()})
run(5)
waitFor "rewarded"
ads{showFails = true, lose = {"displayFailed"}}
check(video "Store")
run(1)
tap "AdPlaceholder"
run(2.2)
check(visible "AdPlaceholder")
tap "AdPlaceholder"
run(0.2)
check(not visible "AdPlaceholder" and last(reports "placeholder_finish").finish_type == "manual")
counts(1, 1, "placeholder")
waitFor "rewarded"
check(video "Store")
run(8.5)
check(not visible "AdPlaceholder" and last(reports "placeholder_finish").finish_type == "auto")
settled()

-- The earnings of each interval of levels are reported as a sum.
local event = {Destination = "Firebase", TrackOnAndroid = true, TrackPositiveRevenue = true, PositiveRevenueEventName = "earned"}
beginWithVideo({ads = {price = {rewarded = 0.25}}},
    {revenue_levels_intervals = {{Id = "early", LevelStart = 1, LevelsInterval = 2, Analytics = {event}}}})
for number = 1, 4 do
    reach(number)
    for _ = 1, number do
        videos "watched"
        check(video "Store")
        run(0.5)
    end
end
reach(5)
local sums = reports "earned"
check(#sums == 2 and sums[1].value == 0.75 and sums[1].level_range_end == 1)
check(sums[2].value == 1.75 and sums[2].level_range_start == 1 and sums[2].level_range_end == 3)
