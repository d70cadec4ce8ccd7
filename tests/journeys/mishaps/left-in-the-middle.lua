-- In the middle of a payment the player leaves, does something else, or turns the phone. In the end they have, and see,
-- the same as a player who waits. A short run tries two ways out at one moment.
require "way/aquarium"
require "way/dive"
require "way/events"
require "way/hints"
require "way/quests"

-- A helper for a video is worth the same in the bag and as a letter.
local function lettersAndSeaHorses()
    if screen() == "menu" then enterLevel() end
    return items "Hint1" - closedLetters()
end

-- By the button that pays: how the player gets there, and what to compare besides coins and helpers.
local payers = {
    Step1 = {function()
        comeBack(14, {saved = {_RewardRoadRewards = '[{"Type":"Free","Item":"Coins","Count":5}]'}})
        dismiss()
        tap "RoadButton"
    end},
    SpinButton = {function()
        stuckIn(9)
        setConfig("roulette_config", {update_timer_hours = 20, free_spin_amount = 1, rewarded_spin_amount = 2,
            slot_reward = {{item = "Coins", count = 25}}, slot_weight = {1}})
        tapSoon "RouletteButton"
    end},
    ["free_coins/BuyButton"] = {function()
        shopper(30)
        openShop()
    end},
    VideoHintButton = {function() stuckIn(60, {saved = {_IsRewardedHintUsed = 1}}) end, lettersAndSeaHorses},
    ["a03/TakeButton"] = {function()
        quester({"d01"}, {levels = 12})
        standAt({a03 = 1}, {a03 = 3})
        openQuests()
    end},
    MarathonButton = {function()
        joinMarathon()
        marathonPoints(75)
    end},
    AcceptButton = {function()
        joinTrading()
        giveKeepsakes(5)
        tapSoon "TradeButton"
    end, keepsakes},
    ["DiveFinalScreen/ContinueButton"] = {function()
        onTheMap{saved = {_DepthsSecrets_LevelIden = 5,
            _DepthSecrets_CurrentRewarden = '{"reward":[{"type":"Hint_2","count":3},{"type":"Coins","count":11}]}'}}
        startDiveLevel()
        solveCrossword()
    end, function()
        toMap()
        return depth()
    end},
    ["Offer1/Price"] = {function()
        comeBack(7, {saved = {AquariumState_Italy = "fish_clown"}})
        dismiss()
        shells(2)
        visitAquarium()
        tap "DecorateButton"
    end, function()
        visitAquarium()
        dismiss()
        return countBought "Italy"
    end},
}

local waysOut = {
    function() end,
    back,
    function() for _ = 1, 10 do back() frame() end end,
    function() for _, name in ipairs{"Aquariums", "Dive", "Main"} do pcall(tab, name) end end,
    function() open "RewardRoadDialogController" end,
    function()
        resize "960x540"
        run(0.2)
        resize "540x1260"
    end,
    function()
        pause()
        online(false)
        resume()
        run(1)
        online(true)
    end,
}

local function toCove()
    run(4)
    dismiss()
    while screen() ~= "menu" do
        if not pcall(tap, "ContinueButton") then back() end
        run(2)
        dismiss()
    end
    tapSoon "NavBar/Main"
    run(1)
    dismiss()
end

local function resultOf(button, leave, frames)
    local begin, measure = table.unpack(payers[button])
    begin()
    videos "watched"
    ads{late = {reward = 1.5}}
    run(3)
    tapSoon(button)
    for _ = 1, frames do frame() end
    leave()
    toCove()
    for _, shown in ipairs(nodes "CoinCounter") do
        check(shown == tostring(coins()), button .. " leaves " .. shown .. " on a counter, not " .. coins())
    end
    local owned = measure == lettersAndSeaHorses and coins() or belongings()
    return owned .. ", " .. (measure and measure() or "")
end

for button in pairs(payers) do
    local due = resultOf(button, waysOut[1], 300)
    for index = 2, #waysOut do
        local isTried = long() or index == 2 or index == 3 + #button % 5
        for frames = 10, long() and 400 or isTried and 10 or 0, 40 do
            local result = resultOf(button, waysOut[index], frames)
            local case = ("%s, way out %d after %d frames"):format(button, index, frames)
            check(result == due, case .. ": " .. result .. ", not " .. due)
        end
    end
end
