-- Whenever the game dies between the tap on a pack's last level and its chest, nothing is lost or paid twice.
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
local count = moments()
for moment = 1, count, long() and 1 or 3 do
    returnTo(moment)
    awaitMenu()
    dismiss()
    toMap()
    local result = finish()
    check(result == "7 5 3 0", moment .. ": " .. result)
    check(coins() >= before + 20 and coins() < before + 60, moment .. ": " .. coins())
end
