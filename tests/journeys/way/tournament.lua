-- Players of the tournament, and their rivals.
require "way/veteran"

function currentWeek()
    return document("tree/Tournament/!Settings").CurrentWeek
end

-- Adds a rival without a game to the current week.
function rival(name, score, league, shown)
    local path = "tree/Tournament/" .. currentWeek() .. "/Users/" .. userId(name)
    local body = {Name = shown or name, Avatar = {Id = (score + #name) % 12}, LeagueLast = ("%02d_00"):format(league or 0)}
    check(request(name, "put", {path = path, body = body}).status == 200, name)
    check(request(name, "update", {path = path, fields = {Score = score}}).status == 200, name)
end

-- Comes back with 30 levels and waits for a place in this league's tournament.
function competitor(league, options)
    options = options or {}
    options.server, options.saved = true, options.saved or {}
    options.saved._TournamentIsTutorialShown, options.saved._TournamentLeagueLast = 1, league
    comeBack(30, options)
    awaitState "Active"
    dismiss()
end

function awaitState(state)
    runUntil(function() return tournament().state == state and (state == "ComingSoon" or state == "NoInternet" or tournament().place) end, 60)
end

function toTab(name)
    tapSoon("NavBar/" .. name)
    run(0.8)
end

function earnPoints()
    dismiss()
    tapSoon "PlayButton"
    run(2)
    dismiss()
    solve()
    runUntil(function() return visible "FinalScreen/ContinueButton" end, 30)
    run(2.5)
end

-- Switches on tournament, dive and leaderboard, unless the changes say otherwise.
function gates(version, changes)
    local mechanics = {Tournament = true, Crossword = true, Leaderboard = true}
    for _, name in ipairs{"CustomEvent", "Teams", "DailyBonus", "Roulette", "CalendarOld", "CalendarNew", "RewardRoad",
        "RewardedHintTutorial", "RvCellHint", "KnowledgeEvent", "ActivitiesBlock", "ShopGift"} do
        mechanics[name] = false
    end
    for name, isOn in pairs(changes or {}) do mechanics[name] = isOn end
    remote("soft_launch_config", {version = version, config = {mechanics = mechanics}})
end

-- These switches take effect at the next start, so this also restarts the game.
function publishGates(changes)
    gates("9.0.0", changes)
    run(1)
    comeAgain()
    run(1)
    dismiss()
end
