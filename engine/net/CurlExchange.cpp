/*
 * Carries one Exchange through a curl easy handle. The constructor sets the limits, the address,
 * headers and body, and gives curl this object for its callbacks. During the transfer takeHeader
 * and takeBody fill the response, while endIfCancelled watches the exchange's flag. finish comes
 * last and only once: it turns curl's result into a status and a fault, then gives the exchange
 * away.
 */
#include "engine/net/CurlExchange.h"

#include "engine/fields/Text.h"

#include <regex>

namespace engine {

// request_ and response_ refer into the exchange, so exchange_ must stay declared before them.
CurlExchange::CurlExchange(std::shared_ptr<Exchange> exchange)
    : exchange_(std::move(exchange))
    , request_(exchange_->request)
    , response_(exchange_->response)
    , handle_(curl_easy_init()) {
    set(CURLOPT_PRIVATE, this);
    limit();
    fillIn();
    set(CURLOPT_HEADERFUNCTION, takeHeader);
    set(CURLOPT_HEADERDATA, this);
    set(CURLOPT_WRITEFUNCTION, takeBody);
    set(CURLOPT_WRITEDATA, this);
    set(CURLOPT_XFERINFOFUNCTION, endIfCancelled);
    set(CURLOPT_XFERINFODATA, this);
    set(CURLOPT_NOPROGRESS, 0L);
}

CurlExchange::~CurlExchange() {
    // The handle goes first, because curl uses the header list without copying it.
    curl_easy_cleanup(handle_);
    curl_slist_free_all(headers_);
}

// Times go to curl in whole milliseconds, so 0.5 seconds become 500. Less than one millisecond
// becomes 0, with which `seconds` would set no limit at all.
void CurlExchange::limit() {
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L); // or the end would wait for the look-up of a name
    set(CURLOPT_CONNECTTIMEOUT_MS, long(request_.connectSeconds * 1000));
    set(CURLOPT_TIMEOUT_MS, long(request_.seconds * 1000));
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    // Only a GET follows redirects, so that what is sent reaches nobody else; and never out of HTTPS.
    bool secure = lowerCase(request_.address).starts_with("https:");
    set(CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
    set(CURLOPT_MAXREDIRS, 5L);
}

/// A proxy that the system names for all finds no way back to this computer, where the game's own server is.
static bool isHere(const std::string& address) {
    // The last group asks for a colon, a slash or the end, so localhost:80 matches, but not a
    // longer name that begins with localhost.
    static const std::regex here(R"(^(https?://)?(localhost|(127|0)\.[\d.]+|\[::1\])([:/]|$))", std::regex::icase);
    return std::regex_search(address, here);
}

void CurlExchange::fillIn() {
    set(CURLOPT_URL, request_.address.c_str());
    if (isHere(request_.address)) set(CURLOPT_PROXY, "");
    set(CURLOPT_ACCEPT_ENCODING, "");
    for (auto& [name, value] : request_.headers) headers_ = curl_slist_append(headers_, (name + ": " + value).c_str());

    std::string body = request_.body;
    // The pairs (a, 1) and (b, x y) become a=1&b=x%20y.
    for (auto& [name, value] : request_.form)
        body += (body.empty() ? "" : "&") + urlEncoded(name) + "=" + urlEncoded(value);
    // Giving curl a body makes the request a POST; otherwise it stays a GET. The size is set
    // before the copy, since packed bytes may hold zeros, at which curl would stop counting. curl
    // must copy, as `body` ends with this method.
    if (!body.empty()) {
        // With the default of 0 no body is packed, as an empty one does not get here.
        if (body.size() <= request_.packedUpTo) {
            body = packed(body);
            headers_ = curl_slist_append(headers_, "Content-Encoding: deflate");
        }
        set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()));
        set(CURLOPT_COPYPOSTFIELDS, body.c_str());
    } else {
        set(CURLOPT_FOLLOWLOCATION, 1L);
    }
    set(CURLOPT_HTTPHEADER, headers_);
}

size_t CurlExchange::takeHeader(char* line, size_t, size_t length, void* self) {
    CurlExchange& exchange = *static_cast<CurlExchange*>(self);
    Response& response = exchange.response_;
    std::string_view text(line, length);
    size_t colon = text.find(':');
    // Asked before the colon, which the text of a status line may hold too.
    if (text.starts_with("HTTP/")) { // what came before belongs to a redirect
        response.headers.clear();
        exchange.headIsWhole_ = false;
    } else if (colon != std::string_view::npos) {
        // Only the first colon divides, so a value may contain more of them.
        response.headers.emplace_back(text.substr(0, colon), trimmed(text.substr(colon + 1)));
    } else if (trimmed(text).empty()) {
        exchange.headIsWhole_ = true;
    }
    return length;
}

size_t CurlExchange::takeBody(char* bytes, size_t, size_t count, void* self) {
    constexpr size_t largest = 64 << 20; // whoever sends more than fits into memory is at fault
    std::string& body = static_cast<CurlExchange*>(self)->response_.body;
    // Taking fewer bytes than were offered makes curl end the transfer with a write error. The
    // limit is 64 MiB for the whole body, not for one piece.
    if (body.size() + count > largest) return 0;
    body.append(bytes, count);
    return count;
}

int CurlExchange::endIfCancelled(void* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
    // Anything but 0 makes curl abort the transfer.
    return static_cast<CurlExchange*>(self)->exchange_->cancelled;
}

static Response::Fault faultOf(CURLcode result) {
    switch (result) {
    case CURLE_OK: return Response::Fault::None;
    case CURLE_COULDNT_RESOLVE_PROXY:
    case CURLE_COULDNT_RESOLVE_HOST:
    case CURLE_COULDNT_CONNECT:
    case CURLE_SSL_CONNECT_ERROR:
    case CURLE_GOT_NOTHING:
    case CURLE_PARTIAL_FILE:
    case CURLE_SEND_ERROR:
    case CURLE_RECV_ERROR: return Response::Fault::Unreachable;
    case CURLE_OPERATION_TIMEDOUT: return Response::Fault::TooSlow;
    case CURLE_PEER_FAILED_VERIFICATION: return Response::Fault::Untrusted;
    // A cancelled transfer and a body over the limit end here too.
    default: return Response::Fault::Failed;
    }
}

void CurlExchange::finish(CURLcode result) {
    if (result == CURLE_OK && !headIsWhole_) result = CURLE_PARTIAL_FILE; // to curl it is an empty answer
    long status = 0;
    // Stays 0 when no status line has come.
    curl_easy_getinfo(handle_, CURLINFO_RESPONSE_CODE, &status);
    response_.status = int(status);
    response_.fault = faultOf(result);
    if (result != CURLE_OK) response_.problem = request_.address + ": " + curl_easy_strerror(result);
    // Must be last: request_ and response_ live in the exchange that is handed over.
    deliver(std::move(exchange_));
}

} // namespace engine
