-- Several games play for weeks among many rivals. Each gets one prize a week, according to the last place, and rises by
-- one league at most.
require "way/tournament"

local weeks, names = long() and 8 or 2, {"first"}
competitor(0)
for i = 2, long() and 5 or 2 do
    names[i] = "Player" .. i
    player(names[i], {saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _IsWelcomeGiftCollected = 1,
        _l_TotalLevelId_en = protected(30), _TournamentIsTutorialShown = 1}})
    awaitMenu()
end

local prizes = {{60, 60, 40, 25, 15, 10}, {70, 65, 45, 25, 15, 10}, {80, 70, 50, 30, 15, 10}, {90, 75, 55, 30, 20, 10},
    {100, 80, 60, 35, 20, 15}, {110, 85, 65, 35, 20, 15}, {120, 90, 70, 40, 25, 15}, {130, 95, 75, 40, 25, 15}}
local function prizeOf(league, place)
    return prizes[league + 1][place <= 3 and place or place <= 8 and 4 or place <= 16 and 5 or 6]
end

for week = 1, weeks do
    -- The first player always wins; the others play a level now and then.
    for i, name in ipairs(names) do
        player(name)
        awaitState "Active"
        dismiss()
        if i == 1 or (i + week) % 3 == 0 then
            toTab "Main"
            earnPoints()
            check(tournament().score > 0)
            comeAgain()
            awaitState "Active"
        end
    end
    player "first"
    local best, league = tournament().score, tournament().league
    for i = 1, long() and 40 or 12 do rival("rival" .. i, i % best, i % 4 == 0 and 0 or league) end

    clock(os.date("!%Y-%m-%dT00:30:00", 1772409600 + week * 7 * 86400))
    for _, name in ipairs(names) do
        player(name)
        awaitState "Finished"
        run(1)
        dismiss()
        toTab "Tournament"
        local standing, before = tournament(), coins()
        tapSoon "PrizeButton"
        awaitState "Active"
        check(coins() - before == prizeOf(standing.league, standing.place), "prize for " .. name .. " in week " .. week)
        check(math.abs(tournament().league - standing.league) <= 1 and tournament().week == currentWeek())
        dismiss()
        check(not visible "PrizeButton")
    end
end
player "first"
check(tournament().league == math.min(weeks, 7))
