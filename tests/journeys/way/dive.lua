-- A player in the submarine.
require "way/veteran"

-- Goes to the map, with everything explained. The options are those of comeBack.
function onTheMap(options)
    comeBack(21, options)
    dismiss()
    toMap()
end

function toMap()
    tapSoon "DiveStartButton"
    run(0.5)
    awaitMark()
end

local function mark() return "DiveLevel" .. diveLevel() end

-- Waits until the submarine has arrived, and collects chests on the way.
function awaitMark()
    runUntil(function()
        pcall(tap, "RewardScreen/CollectButton")
        return screen() == "menu" and not locked() and not visible "RewardScreen"
    end, 60)
    run(0.1)
end

function startDiveLevel()
    tapSoon(mark())
    awaitCrossword()
end

function awaitCrossword()
    runUntil(function() return mode() == "dive" and not locked() end)
    dismiss()
end

-- Solves the crossword and waits until the final screen can be used.
function solveCrossword()
    solve()
    runUntil(function() return visible "DiveFinalScreen/ContinueButton" and not locked() end, 30)
    run(0.1)
end

function backToMap(button)
    tapSoon("DiveFinalScreen/" .. button)
    runUntil(function() return screen() == "menu" end)
    run(1.5)
    awaitMark()
end

-- A section of the cloud save with the English dive at this level.
function diveSnapshot(number, energy)
    return ('{"Energy":%d,"EnergySaveTime":null,"State":{"en":{"LevelId":%d,"ProgressModel":{"Id":%d,"ElementType":1}}}}')
        :format(energy, number - 1, number - 1)
end

-- The options of a player at the last level before a depth point with this reward.
function beforeReward(number, reward)
    return {saved = {_DepthsSecrets_LevelIden = number - 1, _DepthSecrets_CurrentRewarden = '{"reward":' .. reward .. "}"}}
end
