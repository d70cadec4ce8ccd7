-- What the journeys about advertisements have in common.

function counts(paid, ended, what)
    local now = videoCounts()
    check(now.paid == paid and now.ended == ended, (what or "") .. ": paid " .. now.paid .. ", ended " .. now.ended)
end

-- Nothing of a show is left behind.
function settled()
    check(not adOnScreen() and (saved "_AdCreativeType" or 0) == 0 and not saved "_aqs_rewarded_report")
    check(not videoPending())
end

function waitFor(format)
    runUntil(function() return adReady(format) end, 70)
end

-- A new player in the first level, with a video at hand.
function beginWithVideo(options, documents)
    start(options or {})
    for key, config in pairs(documents or {}) do
        remote(key, {version = "2.0.0", config = config})
    end
    run(5)
    waitFor "rewarded"
end

-- Rules under which interstitials and the banner come from the first level on.
function openGates(changes)
    local rules = {IntervalAfterRewardedGiveRewardSec = 17, AllowRewadedButtonInactiveState = true}
    for name, value in pairs(changes or {}) do rules[name] = value end
    return rules
end

-- Units whose shows put up the placeholder until they are answered.
local function fullScreen(unit)
    return [[ [{"AdUnitConfiguration":{"AdUnit":"00000000000000]] .. unit .. [["},
 "LoadConfiguration":{"NoResultTimeout":30,"LoadTimeouts":[0,5],"RetryConfiguration":{"IsEnabled":false,"RetryTimeouts":[]}},
 "ShowConfiguration":{"NoResultTimeout":30,"RewardAfterHideTimeout":2,
  "PlaceholderConfiguration":{"IsEnabled":true,"IsRewardGranted":true,"IgnoreTime":3,"WaitTime":5}}}] ]]
end
unitsWithPlaceholder = [[{"version":"2.0.0","config":{"Rewards":]] .. fullScreen "b1" .. [[,"Interstitials":]] .. fullScreen "a1" .. [[,
 "Banners":[{"AdUnitConfiguration":{"AdUnit":"00000000000000c1"},
  "LoadConfiguration":{"IsManualLoadEnabled":true,"LoadInterval":60,"RetryIntervals":[10],"NoResultTimeout":20}}],
 "Validate":{"AdUnitListHost":"https://ad-units.invalid","RequestTimeout":15,"RetryConfiguration":{"IsEnabled":false,"RetryTimeouts":[]}}}}]]

function last(list)
    return list[#list]
end
