-- Documents that name ad units, for the journeys that play with them. "b2" is short for "00000000000000b2".
require "way/ads"

function unit(short)
    return ("0"):rep(14) .. short
end

-- The built-in document, but with these units.
function unitsDocument(interstitials, videos, banner)
    local function entries(names)
        local list = {}
        for i, name in ipairs(names) do
            list[i] = {
                AdUnitConfiguration = {AdUnit = unit(name)},
                LoadConfiguration = {
                    NoResultTimeout = 30, LoadTimeouts = {0, 5, 10}, RetryConfiguration = {RetryTimeouts = {3}}},
                ShowConfiguration = {
                    NoResultTimeout = 10, RewardAfterHideTimeout = 2, PlaceholderConfiguration = {IsEnabled = false}}}
        end
        return list
    end
    return {
        Interstitials = entries(interstitials),
        Rewards = entries(videos),
        Banners = {{
            AdUnitConfiguration = {AdUnit = unit(banner)},
            LoadConfiguration = {
                IsManualLoadEnabled = true, LoadInterval = 5, RetryIntervals = {2}, NoResultTimeout = 20}}},
        Validate = {
            AdUnitListHost = "https://ad-units.invalid/v1/ad-units", RequestTimeout = 15,
            RetryConfiguration = {IsEnabled = true, RetryTimeouts = {5, 15, 60}}}}
end

-- The same, but a video shows the placeholder while its show is unanswered.
function placeholderDocument()
    local document = unitsDocument({"a1"}, {"b1"}, "c1")
    document.Rewards[1].ShowConfiguration.PlaceholderConfiguration =
        {IsEnabled = true, IsRewardGranted = true, IgnoreTime = 3, WaitTime = 5}
    return document
end

-- The same, but with videos that compete, and a banner that learns its lowest price.
function selectorsDocument()
    local document = unitsDocument({"a1"}, {"b1", "b2", "b3"}, "c1")
    document.Selectors = {
        Reward = {
            IsEnabled = true, AdUnits = {unit "b1", unit "b2", unit "b3"}, MaxAttempts = 3, LoadTimeout = 1,
            Revenue = {IsCleanupRevenue = true, MinRevenue = 0.001, RevenueMultipliers = {1.5, 1.2, 1.0}}},
        Banner = {
            IsEnabled = true, AdUnits = {unit "c1"}, MinimumRequestCount = 3, RequestCount = 1,
            Revenue = {IsCleanupRevenue = true, MinRevenue = 0.0001, RevenueMultipliers = {1.1, 1.0, 0.8}}}}
    return document
end

-- What was reported to our server about one format in this run, oldest first.
function reportsOf(name, format)
    local list = {}
    for _, report in ipairs(biReports(name)) do
        if report.ad_type == format then list[#list + 1] = report end
    end
    return list
end

-- Watches a video, which has to pay. Returns the ad unit that it came from.
function watchVideo()
    waitFor "rewarded"
    local before = videoCounts()
    check(video "Store")
    run(1.5)
    counts(before.paid + 1, before.ended + 1)
    settled()
    return last(reportsOf("ad_finished", "rewarded")).additional_info.ad_unit:sub(-2)
end
