-- The ways to the leaderboard, its four lists, and the player's place in and below them.
require "way/tournament"

local function publish(interval, region, best, count)
    local roster = {}
    for i = 1, 100 do roster["id" .. i] = {Name = region .. i, Score = best - i} end
    setDocument("leaderboard/" .. interval .. "/rosters/" .. region, {Count = count, Roster = roster})
end

local function choose(toggle)
    tapSoon(toggle)
    run(3.5)
end

comeBack(30, {server = true, saved = {_ProgressRatingScore = 500}})
publishGates{Tournament = false}
publish("2026_03", "!global", 900, 700)
publish("!all_time", "!global", 503, 100)
publish("!all_time", "English", 1100, 1100)

online(false)
tap "LeaderboardButton"
run(0.8)
check(visible "CheckInternetConnectionDialogController")
dismiss()
online(true)

tapSoon "Rating"
run(0.8)
picture "rating-leaderboard.png"
tap "RatingDialogController/LeaderboardButton"
runUntil(function() return visible "LeaderboardFirestoreSyncDialogController" end, 3)
dismiss()
run(3.5)
check(text "Row1/Name" == "!global1" and text "PinnedRow/Place" == "700")
choose "AllTimeToggle"
check(text "Row4/Score" == "500" and not visible "PinnedRow")
tap "Row4"
run(0.8)
check(visible "PlayerProfileDialogController")
dismiss()
choose "RegionToggle"
check(text "Row1/Name" == "English1" and text "PinnedRow/Place" == "600")
cloudUp(false)
choose "MonthToggle"
check(visible "NoData")
cloudUp(true)

for _, way in ipairs{"Rating", "LeaderboardButton"} do
    toTab "Main"
    dismiss()
    tapSoon(way)
    run(0.8)
    check(visible "NoData" and not visible "LeaderboardFirestoreSyncDialogController", way)
end

-- A list that was empty or shows everybody is read again at the next visit, a long one after an hour.
for _, visit in ipairs{{700, 100, "699"}, {800, 700, "799"}, {900, 700, "799"}} do
    local best, count, shown = table.unpack(visit)
    toTab "Main"
    run(30)
    publish("2026_03", "English", best, count)
    toTab "Leaderboard"
    run(3.5)
    check(text "Row1/Score" == shown, best)
end
toTab "Main"
clock "2026-03-02T14:00:00"
cloudDelay(5)
toTab "Leaderboard"
check(visible "LoadingPane" and not locked(), "the player has to wait for the list")
toTab "Main"
run(6)
cloudDelay(0)
toTab "Leaderboard"
run(3)
check(not visible "LoadingPane")

-- The month ends at midnight in UTC, which is still the evening in New York.
zone "America/New_York"
clock "2026-03-31T20:00:00"
run(3)
save("_ProgressRatingMonthScore", 7)
clock "2026-04-01T01:00:00"
run(3)
check(table.concat(texts "Period", " ") == "April Day 1 0", table.concat(texts "Period", " "))
fumble(60, 1)
