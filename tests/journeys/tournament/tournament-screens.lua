-- Every screen of the tournament and the leaderboard, with names that strangers have chosen to break them.
require "way/tournament"

local names = {"{ <#0:a;b#> |", "a" .. ("\n"):rep(60) .. "b", "Пётр", "<alpha=#00>{0} Level.Title", ("W"):rep(64), "",
    "Finja", "e" .. ("\u{301}"):rep(30) .. "\u{202E}abc\u{1F600}\0"}
local screens = {{"en", "1080x1920", 2}}
if long() then
    screens = {{"en", "1080x1920", 2}, {"de", "1080x2520", 6}, {"ru", "1536x2048", 7}, {"fr", nil, 0}, {"es", nil, 7},
        {"pt", nil, 6}, {"it", nil, 0}, {"uk", nil, 6}}
end

for _, screen in ipairs(screens) do
    local language, size, league = table.unpack(screen)
    local see = looker(language)
    competitor(league, {language = language, size = size, saved = {_ProgressRatingScore = 2318}})
    local roster = {}
    for i = 1, 20 do
        rival("rival" .. i, i == 1 and 2147483647 or 1400 - 65 * i, league, names[i] or "Sailor " .. i)
        roster["id" .. i] = {Name = names[i] or "Sailor " .. i, Score = 9000 - 300 * i, Avatar = {Id = i - 2}}
    end
    setDocument("leaderboard/!all_time/rosters/!global", {Count = 5000, Roster = roster})
    publishGates()
    awaitState "Active"
    run(1)
    see "cove"
    check(visible "NavBar/Tournament/Notification")

    tap "TournamentBadge"
    run(1)
    check(text "Row4/Name" == names[4] and text "Row6/Name" == "Unknown" and text "PinnedRow/Place" == "21")
    tap "Row1"
    check(visible "PrizePopup")
    see "tournament"
    tap "InfoButton"
    run(0.8)
    check(not visible "PrizePopup")
    see "tutorial"
    tap "OkButton"

    toTab "Leaderboard"
    dismiss()
    run(3)
    check(visible "NoData")
    see "leaderboard-empty"
    tapSoon "AllTimeToggle"
    run(3.5)
    see "leaderboard"
    tap "InfoButton"
    run(0.8)
    see "leaderboard-info"
    tap "OkButton"

    toTab "Main"
    earnPoints()
    dismiss()
    see "final"
    clock "2026-03-08T23:10:00"
    awaitState "Finished"
    tapSoon "TournamentBadge"
    run(1.2)
    see "finished"
    tap "PrizeButton"
    run(6)
    see "prize"
    check(not visible "TournamentScreenDialogController")
    dismiss()
    comeAgain()
    run(1)
    dismiss()
    toTab "Tournament"
    check(tournament().state == "ComingSoon" and visible "StatePane")
    see "soon"
end
