-- The quests in all their states: every text fits, in three languages and formats.
require "way/quests"

for _, format in ipairs(screensInAllLanguages()) do
    local look = looker(format.language)
    comeBack(11, {language = format.language, size = format.size})
    dismiss()
    openQuests()
    look "locked"

    quester({"d01", "d04", "d05"}, {language = format.language, size = format.size})
    standAt({d04 = 1, d05 = 3, a06 = 1}, {d01 = 2, d04 = 3, a03 = 1, a05 = 96, weekly_quest = 4})
    look "menu"
    openQuests()
    look "list"
    tap "d04/TakeButton"
    run(0.6)
    look "taken"
    runUntil(function() return visible "RewardScreen/CollectButton" end, 20)
    run(1)
    look "chest"
    tapSoon "RewardScreen/CollectButton"
    run(5)
    look "after-chest"
    back()
    play()
    dismiss()
    look "level"
end
