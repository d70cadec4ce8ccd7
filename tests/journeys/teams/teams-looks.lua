-- Every screen of the teams, with texts of friendly and of hostile strangers.
require "way/teams"

local hostile = {"<alpha=#00>{0} { <#0:a;b#>", "Level.Title", "a|b\0" .. ("\n"):rep(190), ("W"):rep(200),
    "e" .. ("\u{301}"):rep(50) .. "\u{202E}abc\u{1F600}"}

local function tour(language, size)
    local function look(name)
        check(#faults() == 0, language .. " " .. name .. ": " .. table.concat(faults(), "; "))
        if size or name == "chat" then picture(name .. "-" .. language .. ".png") end
    end
    local function close()
        back()
        run(0.6)
    end
    startWith("Annie", {language = language, size = size, rating = 640})
    signIn "Annie"
    local list = {}
    for i = 1, 12 do
        list[i == 4 and hostile[1] or "Keepers " .. i] = {MembersCount = 18 + i, MinLevel = i % 4 * 15,
            Crest = {ShapeId = i % 6, ShapeColorId = i % 10, FillId = i % 8, FillColorId = i * 3 % 10, IconId = i - 1}}
    end
    setDocument("teams/!roster", {List = list})
    go "TeamsButton"
    look "join"
    go "InfoButton"
    look "tutorial"
    close()
    go "FindTab"
    look "find"
    go "CreateTab"
    fill("DescriptionField", "We meet every evening for tea and a few levels. All are welcome!")
    look "create"
    go "CrestButton"
    go "RandomButton"
    look "crest"
    go "SubmitButton"
    found "Lighthouse Keepers"
    run(2)

    local me = userId()
    change(team(), function(team)
        for i, name in ipairs{"Finja", "Coralie", "Ida", "Old Salt"} do
            team.Members["m" .. i] = {Name = name, Glow = 300 * i, Avatar = {Id = 4 + i}}
        end
        team.Chat[chatKey(1)] = {MemberId = "m1", Type = 3, Message = "My lighthouse is lit: league three!"}
        team.Chat[chatKey(2)] = {MemberId = "m2", Type = 3, Message = "Good morning, keepers!\nWho is in for tonight?"}
        team.Chat[chatKey(3)] = {MemberId = me, Type = 3, Message = "I am! Seven o’clock?"}
        team.Chat[chatKey(4)] = requestOf("m3", 3)
        team.Chat[chatKey(5)] = requestOf("m4", 5)
    end)
    go "RequestButton"
    look "chat"
    go "MembersTab"
    look "members"
    go "DetailsButton"
    look "details"
    go "EditButton"
    look "edit"
    close()
    close()

    local most = 2147483647
    change(team(), function(team)
        team.Chat = {[chatKey(0)] = {MemberId = "m1", Type = 1, Message = "Level.Title|x"}}
        team.TeamInfo.Description, team.TeamInfo.Crest = hostile[4], {ShapeId = -1, FillId = most, IconId = most}
        for i, words in ipairs(hostile) do
            team.Members["m" .. i] = {Name = words, Glow = most, Avatar = {Id = i % 2 == 0 and -1 or most}}
            team.Chat[chatKey(i)] = {MemberId = "m" .. i, Type = 1, Message = "Teams.Screen.Tab.System.Message1|" .. words}
            team.Chat[chatKey(10 + i)] = {MemberId = "m" .. i, Type = 3, Message = words}
        end
        team.Chat[chatKey(6)] = requestOf("m4", -most)
    end)
    look "hostile-members"
    go "DetailsButton"
    look "hostile-details"
    close()
    go "ChatTab"
    check(#chat() == 11 and chat()[1].text:find("<alpha=#00>{0} {", 1, true) and chat()[7].text == hostile[1])
    check(chat()[8].text == "Level.Title")
    say " \n\u{200D}"
    check(#chat() == 11, "nothing visible was sent")
    say "Still here 👍"
    check(lastLine() == "Still here 👍")
    look "hostile-chat"
    for _, window in ipairs{"540x1260", size or "540x960"} do
        resize(window)
        run(0.1)
    end
    check(table.concat(texts(), " "):find "Still here", "the newest line has left the window")
    leaveScreen()
    look "menu"
end

tour("en", long() and "1080x1920" or nil)
if long() then
    tour("de", "1080x2520")
    tour("ru", "1536x2048")
    for _, language in ipairs{"fr", "es", "pt", "it", "uk"} do tour(language) end
end
go "TeamsButton"
fumble(150, 1)
run(12)
leaveScreen()
