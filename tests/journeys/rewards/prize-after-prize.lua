-- Each prize is paid already when it is shown, but the counter adds it only when it is collected.
require "way/dive"
require "way/tournament"

local function collectSecond(screen)
    local function shown() return tonumber(text(screen .. "/CoinCounter")) end
    check(shown() < coins(), screen .. " shows " .. shown() .. " coins before the tap")
    tapSoon(screen .. "/CollectButton")
    runUntil(function() return shown() == coins() end, 5)
end

-- The seventh visit brings a chest, then the gift of the day.
comeBack(20)
dismiss()
for day = 3, 7 do
    comeAgain("2026-03-0" .. day .. "T10:00:00")
    dismiss()
end
comeAgain "2026-03-08T10:00:00"
tapSoon "RewardScreen/CollectButton"
runUntil(function() return not visible "RewardScreen" end)
run(1)
collectSecond "CalendarNewDialogController"

-- A depth point with coins and a chest.
onTheMap(beforeReward(6, '[{"type":"Coins","count":10},{"type":"Chest","count":1}]'))
startDiveLevel()
solveCrossword()
tapSoon "DiveFinalScreen/ContinueButton"
runUntil(function() return visible "RewardScreen" end, 30)
run(1.5)
collectSecond "RewardScreen"

-- The tournament closes its dialog while the prize is still on the screen.
competitor(3)
earnPoints()
clock "2026-03-09T00:30:00"
awaitState "Finished"
dismiss()
tapSoon "TournamentBadge"
tapSoon "PrizeButton"
runUntil(function() return #dialogs() == 0 end, 5)
collectSecond "RewardScreen"
