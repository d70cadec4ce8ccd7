-- Whenever the game is killed between the tap on a pack's last level and its chest, nothing is lost or paid twice.
require "way/dive"

onTheMap{saved = {
    _DepthsSecrets_LevelIden = 5,
    _DepthSecrets_CurrentRewarden = '{"reward":[{"type":"Hint_2","count":3},{"type":"Chest","count":1}]}',
}}

local function finish()
    if depth() == 0 then
        startDiveLevel()
        solveCrossword()
        backToMap "ContinueButton"
    end
    run(1)
    awaitMark()
    return string.format("%d %d %d %d", diveLevel(), energy(), items "Hint2", saved "_DepthSecrets_OwedChestsen")
end

keepMoments(1)
local before = coins()
check(finish() == "7 5 3 0")
for moment in eachKill(long() and 1 or 3) do
    dismiss()
    toMap()
    local result = finish()
    check(result == "7 5 3 0", moment .. ": " .. result)
    check(coins() >= before + 15 and coins() < before + 60, moment .. ": " .. coins())
end

-- The same at the bottom of the sea, where a final dialog comes at most once.
onTheMap(beforeReward(300, '[{"type":"Hint_2","count":3},{"type":"Chest","count":1}]'))
startDiveLevel()
solveCrossword()
before = coins()
keepMoments(1)
backToMap "ContinueButton"
check(visible "MaxDepth")
for moment = 1, moments(), long() and 1 or 2 do
    returnTo(moment)
    local isOwed = saved "_DepthSecrets_CurrentRewarden" ~= nil or saved "_DepthSecrets_IsFinalDialogOweden" == 1
    awaitMenu()
    dismiss()
    toMap()
    run(1)
    awaitMark()
    check(visible "MaxDepth" == isOwed and depth() == 300 and items "Hint2" == 3, "killed at " .. moment)
    check(coins() >= before + 15 and coins() <= before + 30, moment .. ": " .. coins())
end
