-- Garbage in the saved data, useless documents and random input stop neither events nor quests.
require "way/events"
require "way/quests"

local function keys(prefix, names)
    local all = {}
    for name in names:gmatch "%S+" do all[#all + 1] = prefix .. name end
    return all
end

-- Checks that a level starts and can be played, that the dialog opens and closes, and that the player keeps coins and
-- level.
local function survive(button, what)
    local before, number = coins(), saved "_l_TotalLevelId_en"
    reopen()
    if visible(button) then
        tapSoon(button)
        run(2)
        dismiss()
    end
    swipe(words()[1])
    run(2)
    local logged = exceptions()
    check(coins() >= before and saved "_l_TotalLevelId_en" == number, what)
    return logged
end

local cases = {
    {button = "TradeButton", join = joinTrading, keys = keys("_CustomEvent_", [[CurrentEvent Items CurrentTrades
        LevelItemsState_en LastTradeIndex LastTradeTierIndexTier1 LastDialogShowTime ElementSpawnCounter ViewConfig
        IsActive IsInitialized IsSuspended IsAcceptedInStartScreen IsTutorialInTradeDialogShown]])},
    {button = "MarathonButton", join = joinMarathon, keys = keys("_Marathon", [[ProgressModel CurrentScore HighScore
        HighTotal LastDialogProgress IsActive IsSuspended IsStartDialogShown IsAcceptedInStartScreen]])},
    {button = "ContestButton", join = joinRegatta, keys = keys("_FakeContest", [[Member_0 Member_2 PlayerConfig PlayerId
        PlayerTier PrizeSeed PlayerPlace EarlyPlayerPlace Finalized FirstRewardDelivered IsDialogTutorialShown]])},
    {button = "QuestsButton", join = function() quester{"d01"} end, keys = keys("_", [[QuestsStatus QuestsSteps
        QuestsProgress QuestsActive QuestsComplete QuestsConfigVersion QuestsOnNextDayByCheating IsQuestsUnlocked
        IsDailyQuestsCanCompletePropertyName t_q_unlock t_d_quests t_w_quests]])},
    {button = "TradeButton", join = joinTrading, keys = keys("_", [[EventMachineModel CurrentEvent
        EventMechanic_LastStartWeek_CustomEventSpringVibes EventMechanic_IsFinalDialogShown_CustomEvent_en
        IsEventAccepted_CustomEvent PreviousUsedLevel_CustomEvent_en t__EventTimer_CustomEventSpringVibes_MainTimer]])},
}
for _, case in ipairs(cases) do
    -- All keys are damaged at once. A long run also damages each key alone, and uses more kinds of garbage.
    for _, garbage in ipairs(long() and {"{?", "[null]", '{"_":[7]}', -7, 2147483647} or {"{?"}) do
        case.join()
        for _, key in ipairs(case.keys) do save(key, garbage) end
        local logged = survive(case.button, case.keys[1])
        check(#logged <= #case.keys, table.concat(logged, "\n"))
    end
    for _, key in ipairs(long() and case.keys or {}) do
        case.join()
        save(key, "{?")
        local logged = survive(case.button, key)
        -- The marathon logs a second line, because it has drawn its steps again.
        check(#logged <= (key:find "ProgressModel" and 2 or 1), key .. ": " .. table.concat(logged, "\n"))
    end
end

-- A running event chooses its season again and draws new offers.
joinTrading()
save("_CustomEvent_CurrentEvent", "Soon")
save("_CustomEvent_CurrentTrades", '[{"RecipeParts":{},"RecipeIndex":0}]')
reopen()
tapSoon "TradeButton"
await(Market)
check(#nodes "Offer" == 3 and not visible "AcceptButton" and saved "_CustomEvent_CurrentEvent" == "SpringVibes")

-- An event that disappears without ending leaves nothing for the next one.
dismiss()
finishLevel()
giveKeepsakes(9)
save("_EventMachineModel", "")
returnAt "2026-03-16T10:00:00"
dismiss()
play()
tapSoon "StartButton"
await(Market)
check(#nodes "Offer" == 3 and keepsakes() == 0)

-- A document that cannot be used changes nothing, and the log says why.
local Installed = {_InstallDate = 20514 * 24 + 9}
local weekly = '{"type":"Cyclical","mechanic_type":"Event","event_time":60,"event_start_day_cyclical":[1],' ..
    '"event_show_week_cyclical":[1,2],"event_show_month":[3]}'
for _, case in ipairs{
    {"custom_event_config", '{"GameplayConfig":{"event_every_word":0}}', '"event_every_word" is below 1'},
    {"knowledge_event_config", '{"steps":{"1":{"points":5,"rewards":{}}}}', "steps/1: the step gives nothing", Installed},
    {"knowledge_event_config", '{"steps":{}}', "there are no steps", Installed},
    {"event_machine_config", '{"weeks_cycle":0,"events":{"FakeContest":' .. weekly .. "}}", "FakeContest: the cycle"},
} do
    comeBack(33, {saved = case[4]})
    publish(case[1], case[2])
    local faults = exceptions()
    check(#faults == 1 and faults[1]:find(case[3], 1, true), case[3] .. ": " .. tostring(faults[1]))
    enterLevel()
    check(#events() == 1, case[3])
end

-- An event that nothing unlocks does not start.
comeBack(33)
publish("event_mechanics_config", '[{"StarWord":{}}]')
enterLevel()
check(#events() == 0 and logged "SpringVibes is dropped" == 1)

-- A running event that is missing in a newer document keeps its keepsakes on the letters.
joinTrading()
local marked = #marks()
publish("event_machine_config", '{"weeks_cycle":2,"events":{}}')
comeAgain()
enterLevel()
check(marked > 0 and #marks() == marked, marked .. " keepsakes before, " .. #marks() .. " now")

-- Random input leaves no lock behind.
for seed = 1, long() and 8 or 1 do
    joinTrading()
    giveKeepsakes(20)
    tapSoon "TradeButton"
    fumble(100, seed)
    run(3)
    dismiss()
    joinMarathon()
    marathonPoints(300)
    tapSoon "MarathonButton"
    fumble(100, seed)
    run(3)
    dismiss()
end
