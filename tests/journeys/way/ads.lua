-- Shared by the journeys about advertisements.

function counts(paid, ended, what)
    local now = videoCounts()
    check(now.paid == paid and now.ended == ended, (what or "") .. ": paid " .. now.paid .. ", ended " .. now.ended)
end

-- Checks that nothing is left over from a show.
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

-- Rules that allow interstitials and the banner from the first level on.
function openGates(changes)
    local rules = {IntervalAfterRewardedGiveRewardSec = 17, AllowRewadedButtonInactiveState = true}
    for name, value in pairs(changes or {}) do rules[name] = value end
    return rules
end

function last(list)
    return list[#list]
end
