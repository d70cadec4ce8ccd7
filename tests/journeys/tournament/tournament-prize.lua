-- The prize is paid once and the new league stays, whenever the game is killed and however many devices there are.
require "way/tournament"
require "way/cloud"

for _, isCloudUp in ipairs{true, false} do
    for frames = long() and 100 or 106, 120, long() and 1 or 8 do
        competitor(3)
        clock "2026-03-09T00:30:00"
        awaitState "Finished"
        dismiss()
        toTab "Tournament"
        local before = coins()
        cloudUp(isCloudUp)
        tapSoon "PrizeButton"
        run(frames / 60)
        local wasPaid = coins() > before
        kill()
        cloudUp(true)
        restart()
        awaitMenu()
        check((coins() > before) == wasPaid)
        if not wasPaid then
            awaitState "Finished"
            dismiss()
            toTab "Tournament"
            before = coins()
            tapSoon "PrizeButton"
            run(2.5)
        end
        awaitState "Active"
        check(coins() == before + 90 and tournament().league == 4, frames .. " frames: " .. coins() - before .. " coins, league " .. tournament().league)
        check(document("tree/Tournament/w1_20260302/Users/" .. userId()).IsCompleted)
        dismiss()
    end
end

-- The same from the dialog over a final screen.
for _, isCloudUp in ipairs(long() and {true, false} or {false}) do
    competitor(3)
    earnPoints()
    dismiss()
    clock "2026-03-09T00:30:00"
    awaitState "Finished"
    dismiss()
    tapSoon "TournamentBadge"
    run(1.2)
    local before = coins()
    cloudUp(isCloudUp)
    keepMoments(1)
    tapSoon "PrizeButton"
    run(2.5)
    cloudUp(false)
    for moment = 1, moments() do
        returnTo(moment)
        local isPaid = saved "_TournamentPaidWeek" == "w1_20260302"
        check(coins() == before + (isPaid and 90 or 0) and saved "_TournamentLeagueLast" == (isPaid and 4 or 3), "moment " .. moment)
    end
    cloudUp(true)
    awaitMenu()
    awaitState "Active"
    check(tournament().league == 4)
    dismiss()
end

-- A second device has a room of its own. When it restores the save, it takes over the first device's place and adds its
-- points.
competitor(3)
check(cloudSave("Ann", phrase))
earnPoints()
dismiss()
local score = tournament().score
local other = {saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _l_TotalLevelId_en = protected(27),
    _TournamentIsTutorialShown = 1}}
player("Bob", other)
awaitMenu()
awaitState "Active"
dismiss()
check(cloudSave("Bob", phrase))
player("second", other)
awaitMenu()
awaitState "Active"
dismiss()
check(tournament().league == 0)
earnPoints()
dismiss()
score = score + tournament().score
check(cloudSave("Ann", phrase))
runUntil(function() return tournament().league == 3 end, 10)
run(5)
check(tournament().score == score, tournament().score .. " points, not " .. score)

clock "2026-03-08T23:05:00"
awaitState "Finished"
dismiss()
toTab "Tournament"
tapSoon "PrizeButton"
run(3)
dismiss()
player "first"
check(tournament().state == "ComingSoon")

-- Another player on the same device still gets their own prize.
player "second"
check(cloudSave(false))
run(2)
check(cloudSave("Bob", phrase))
awaitState "Finished"
player "first"
clock "2026-03-09T00:30:00"
awaitState "Active"
check(tournament().league == 4)

-- A game that goes on in a new account keeps its points.
earnPoints()
dismiss()
score = tournament().score
local place = userId()
check(score > 0 and cloudSave(false))
run(2)
check(cloudSave("Ann anew", phrase))
awaitState "Active"
run(5)
check(userId() ~= place and tournament().score == score, tournament().score .. " points, not " .. score)
