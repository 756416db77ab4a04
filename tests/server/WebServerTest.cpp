#include "server/WebServer.h"

#include "engine/fields/Text.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>
#include <httplib.h>

using namespace engine;

TEST(WebServerTest, KeepsItsPortAndItsMemory) {
    server::WebServer web(testFolder() / "web.db");
    int port = int(parseInteger(split(web.address(), ':').back()));
    EXPECT_THROW(server::WebServer(testFolder() / "second.db", "127.0.0.1", port), Error);

    httplib::Client client("127.0.0.1", port);
    client.set_read_timeout(60);
    auto isAnswered = [](const httplib::Result& result) { return result && result->status == 200; };
    std::string form = "params=%7B%7D";
    auto inPieces = [&](size_t, httplib::DataSink& sink) {
        sink.write(form.data(), form.size());
        sink.done();
        return true;
    };
    EXPECT_TRUE(isAnswered(client.Post("/ver/check", form, "application/json")));
    EXPECT_FALSE(isAnswered(client.Post("/ver/check", inPieces, "application/json"))) << "it might never end";
    EXPECT_FALSE(isAnswered(client.Post("/ver/check", form + std::string(9'000'000, '+'), "application/json")));
    httplib::Headers endless;
    for (int i = 0; i < 100; i++) endless.emplace("X-" + std::to_string(i), std::string(1000, 'x'));
    EXPECT_FALSE(isAnswered(client.Get("/ping", endless)));
    for (int i = 0; i < 3; i++) // more than there is room for at a time
        EXPECT_TRUE(isAnswered(client.Post("/ver/check", form + std::string(300'000, '+'), "application/json")));
    auto twice = client.Get("/ping", {{"Range", "bytes=0-,0-"}});
    EXPECT_TRUE(twice && twice->status == 400 && twice->body.find("here") == std::string::npos);
    client.set_compress(true);
    EXPECT_TRUE(isAnswered(client.Post("/ver/check", form, "application/json")));
    EXPECT_FALSE(isAnswered(client.Post("/ver/check", form + std::string(300'000, '+'), "application/json")))
        << "it might unpack to any size";
}
